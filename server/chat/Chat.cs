using Game.Shared;

namespace Game.Server;

internal sealed class Chat(World world, Acquaintances acquaintances)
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
                foreach (var player in world.Players)
                    if (player.Sight.Sees(from))
                        Tell(player, SocialOptions.BlockAllChat);
                break;
            case ChatChannel.World when from.Level < GameConstants.WorldChatMinLevel && !acquaintances.IsStaff(from):
                from.Say($"World chat opens at level {GameConstants.WorldChatMinLevel}.");
                break;
            case ChatChannel.World:
                foreach (var player in world.Players)
                    Tell(player, SocialOptions.BlockAllChat | SocialOptions.BlockGlobal);
                break;
            case ChatChannel.Whisper:
                Whisper(from, line, whisperTo ?? "");
                break;
        }

        void Tell(Player player, SocialOptions contact)
        {
            if (!acquaintances.Refuses(player, from, contact))
                player.Client?.Push(Pushes.Chat, line);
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
        // Whoever is blocked is not told.
        if (!acquaintances.Refuses(listener, from, SocialOptions.BlockAllChat | SocialOptions.BlockWhispers))
            listener.Client.Push(Pushes.Chat, line);
        if (listener != from)
            from.Client?.Push(Pushes.Chat, line);
    }
}
