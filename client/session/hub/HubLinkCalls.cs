/*
 * Chooses the link that fits the platform and gives callers short forms of its two core calls. The
 * SendAsync overloads end in SendCoreAsync and the InvokeAsync ones in InvokeCoreAsync, with the
 * arguments in the order given. Nothing is kept here, so connection state and failures are the
 * link's own.
 */
namespace Game.Client;

/// <summary>
/// Packs the arguments of a call. One overload for each number of arguments:
/// with "params" a text array would be taken for the list of arguments.
/// </summary>
internal static class HubLinkCalls
{
    /// <param name="beforeRetry">See <see cref="NativeHubLink"/>.</param>
    public static IHubLink CreateForPlatform(Func<string, Task>? beforeRetry = null) =>
        OperatingSystem.IsBrowser() ? new WebGlHubLink() : new NativeHubLink(beforeRetry: beforeRetry);

    public static Task SendAsync(this IHubLink link, string method) => link.SendCoreAsync(method, []);
    /// <summary>
    /// A text array of three names passed as the argument arrives as one argument holding three
    /// names, not as three arguments.
    /// </summary>
    public static Task SendAsync(this IHubLink link, string method, object? a) => link.SendCoreAsync(method, [a]);
    public static Task SendAsync(this IHubLink link, string method, object? a, object? b) => link.SendCoreAsync(method, [a, b]);
    public static Task SendAsync(this IHubLink link, string method, object? a, object? b, object? c) => link.SendCoreAsync(method, [a, b, c]);

    public static Task SendAsync(this IHubLink link, string method, object? a, object? b, object? c, object? d) =>
        link.SendCoreAsync(method, [a, b, c, d]);

    public static Task SendAsync(this IHubLink link, string method, object? a, object? b, object? c, object? d, object? e) =>
        link.SendCoreAsync(method, [a, b, c, d, e]);

    public static Task SendAsync(this IHubLink link, string method, object? a, object? b, object? c, object? d, object? e, object? f) =>
        link.SendCoreAsync(method, [a, b, c, d, e, f]);

    /// <summary>
    /// Unlike a send, this waits for the server's answer and reads it as T. Without a connection,
    /// NativeHubLink puts the failure into the returned task, whereas its send throws at the call
    /// itself.
    /// </summary>
    public static Task<T> InvokeAsync<T>(this IHubLink link, string method) => link.InvokeCoreAsync<T>(method, []);
    public static Task<T> InvokeAsync<T>(this IHubLink link, string method, object? a) => link.InvokeCoreAsync<T>(method, [a]);
    public static Task<T> InvokeAsync<T>(this IHubLink link, string method, object? a, object? b) => link.InvokeCoreAsync<T>(method, [a, b]);
}
