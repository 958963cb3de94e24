using System.Net;
using System.Net.Sockets;

namespace Game.Tests;

/// <summary>Stands between client and server and spoils the line in the ways of real networks.</summary>
internal sealed class Relay : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<TcpClient> open = [];
    private readonly int serverPort;
    private int connections;

    public Relay(int serverPort)
    {
        this.serverPort = serverPort;
        listener.Start();
        _ = Accept();
    }

    public string Url => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/game";

    /// <summary>Lines opened so far. A client opens one to ask for the transport, and may keep the next for the messages.</summary>
    public int Connections => connections;

    /// <summary>Grows with everything that the server says.</summary>
    public int Heard => heard;
    private volatile int heard;

    /// <summary>Takes everything and passes nothing on, on the lines that are open now.</summary>
    public void Swallow() => swallowed = connections;
    private volatile int swallowed;

    /// <summary>Breaks the text of every message the server sends by itself.</summary>
    public volatile bool Corrupt;

    /// <summary>Ends all lines without a word.</summary>
    public void Cut()
    {
        lock (open)
        {
            foreach (var line in open)
                line.Client?.Close(0);
            open.Clear();
        }
    }

    public void Dispose()
    {
        listener.Stop();
        Cut();
    }

    private async Task Accept()
    {
        try
        {
            while (true)
            {
                var client = await listener.AcceptTcpClientAsync();
                var number = Interlocked.Increment(ref connections);
                var server = new TcpClient();
                lock (open)
                    open.AddRange([client, server]);
                _ = Serve(client, server, number);
            }
        }
        catch (Exception exception) when (exception is SocketException or ObjectDisposedException)
        {
            // Stopped.
        }
    }

    private async Task Serve(TcpClient client, TcpClient server, int number)
    {
        try
        {
            await server.ConnectAsync(IPAddress.Loopback, serverPort);
            await Task.WhenAny(Copy(client, server, number, false), Copy(server, client, number, true));
        }
        catch (Exception exception) when (exception is SocketException or IOException or ObjectDisposedException)
        {
            // The other side is gone, so this one goes as well.
        }
        client.Close();
        server.Close();
    }

    private async Task Copy(TcpClient from, TcpClient to, int number, bool fromServer)
    {
        var buffer = new byte[65536];
        while (await from.GetStream().ReadAsync(buffer) is > 0 and var count)
        {
            if (number <= swallowed)
                continue;
            if (fromServer && Corrupt && buffer.AsSpan(0, count).IndexOf("{\"type\":1,"u8) is >= 0 and var at)
                buffer[at + 7] = (byte)'#';
            await to.GetStream().WriteAsync(buffer.AsMemory(0, count));
            if (fromServer)
                Interlocked.Increment(ref heard);
        }
    }
}
