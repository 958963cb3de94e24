using Game.Shared;

namespace Game.Client;

/// <summary>The calls behind the chat line: messages, friends, blocked players and likes. They work in every phase.</summary>
internal sealed class ChatCommands(CommandFrame frame, Session session)
{
    public void Send(string text, ChatChannel channel, string? whisperTarget = null) =>
        Send(net => net.ChatAsync(text, channel, whisperTarget));

    /// <summary>What was typed fails as a line of chat, whatever it does.</summary>
    public void Send(Func<NetworkChannel, Task> call) => frame.Send("Chat: ", call);

    /// <summary>Not interpreted here: the server knows the command and who may use it.</summary>
    public void SendToServer(string command, string argument) => Send(net => net.AdminCommandAsync(command, argument));

    public void FriendCommand(string action, string name) => frame.Send("Friend: ", net => net.FriendCommandAsync(action, name));
    public void BlockCommand(string action, string name) => frame.Send("Block: ", net => net.BlockCommandAsync(action, name));
    public void Like(string? name) => frame.Send("Like: ", net => net.LikeAsync(name));

    /// <summary>Prepares the chat line, so that only the message is left to type.</summary>
    public void ComposeWhisper(string? name)
    {
        if (string.IsNullOrWhiteSpace(name))
            session.Log.Warn("No one to whisper.");
        else
            session.Scene.Ui?.ComposeCommand($"/w {name.Trim()} ");
    }
}
