using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.AspNetCore.SignalR.Protocol;

namespace Game.Client;

/// <summary>
/// The hub protocol of one connection, which also notes what the hub client keeps to itself:
/// when the server was last heard (its pings included), pushes that were dropped, and a farewell.
/// </summary>
internal sealed class ListeningProtocol(IHubProtocol inner, TimeProvider time, Action<string> pushRefused) : IHubProtocol
{
    private long lastHeard = time.GetTimestamp();
    private volatile bool dismissed;

    public TimeSpan Silence => time.GetElapsedTime(Volatile.Read(ref lastHeard));

    /// <summary>The server closed the connection in order and does not want it back.</summary>
    public bool Dismissed => dismissed;

    public string Name => inner.Name;
    public int Version => inner.Version;
    public TransferFormat TransferFormat => inner.TransferFormat;
    public bool IsVersionSupported(int version) => inner.IsVersionSupported(version);
    public ReadOnlyMemory<byte> GetMessageBytes(HubMessage message) => inner.GetMessageBytes(message);
    public void WriteMessage(HubMessage message, IBufferWriter<byte> output) => inner.WriteMessage(message, output);

    public bool TryParseMessage(ref ReadOnlySequence<byte> input, IInvocationBinder binder, [NotNullWhen(true)] out HubMessage? message)
    {
        if (!inner.TryParseMessage(ref input, binder, out message))
            return false;
        Volatile.Write(ref lastHeard, time.GetTimestamp());
        if (message is InvocationBindingFailureMessage failure)
            pushRefused(failure.Target);
        else if (message is CloseMessage { AllowReconnect: false })
            dismissed = true;
        return true;
    }
}
