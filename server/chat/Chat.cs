using Game.Shared;

namespace Game.Server;

internal sealed class Chat(World world)
{
    private const int MaxLength = 500;

    /// <summary>The speaker hears its own words too: the client writes no line by itself.</summary>
    public void Say(Player from, string? text, ChatChannel channel, string? whisperTo)
    {
        if (string.IsNullOrWhiteSpace(text))
            return;
        var line = new ChatMessage(from.Name, text.Length > MaxLength ? text[..MaxLength] : text, channel);
        switch (channel)
        {
            case ChatChannel.Local:
                world.Tell(from, Pushes.Chat, line);
                break;
            case ChatChannel.World:
                foreach (var player in world.Players)
                    player.Client?.Push(Pushes.Chat, line);
                break;
            case ChatChannel.Whisper:
                Whisper(from, line, whisperTo ?? "");
                break;
        }
    }

    private void Whisper(Player from, ChatMessage line, string to)
    {
        if (world.FindPlayer(to) is not { Client: { } } listener)
        {
            from.Say($"{to.Trim()} is not in the world.");
            return;
        }
        line = line with { To = listener.Name };
        listener.Client.Push(Pushes.Chat, line);
        if (listener != from)
            from.Client?.Push(Pushes.Chat, line);
    }
}
