/*
 * Sorts each chat message into a tab of the log, with a colour for its channel. Apply first drops
 * copies with IsCopy, then flattens the names and the text with OneLine, then picks the channel.
 * Whispers also tell SocialState who the other side is, and loot may play a sound.
 */
using Game.Engine;
using Game.Shared;

namespace Game.Client;

/// <summary>Turns chat messages into lines of the message log.</summary>
internal sealed class ChatIntake(Session session, SocialState social)
{
    public static readonly Color LootColour = new(0.95f, 0.82f, 0.35f);
    public static readonly Color RewardColour = new(0.6f, 0.78f, 1);
    private static readonly Color WorldColour = new(1, 0.84f, 0.35f);
    private static readonly Color WhisperColour = new(0.85f, 0.6f, 1);
    private static readonly Color LocalColour = new(0.92f, 0.94f, 0.96f);

    /// <summary>Nobody types the same line twice in this time: the second one is a copy that the network made.</summary>
    private const float CopySeconds = 0.5f;

    private ChatMessage? last;
    private double lastAt;

    public void Apply(ChatMessage? message)
    {
        if (message == null || IsCopy(message))
            return;
        var from = OneLine(message.From);
        var text = OneLine(message.Text);
        switch (message.Channel)
        {
            case ChatChannel.World:
                session.Log.Chat($"[W] {from}: {text}", WorldColour, ClientLog.Tab.World);
                break;
            case ChatChannel.System:
                session.Log.Good($"{from}: {text}");
                break;
            case ChatChannel.Whisper:
                var to = message.To == null ? null : OneLine(message.To);
                var isOwn = from.Equals(session.CharacterName, StringComparison.OrdinalIgnoreCase);
                // The player's own whispers come back too; the other side is then the receiver,
                // not the sender.
                social.RememberWhisper(isOwn ? to : from);
                session.Log.Chat($"[PM] {from} -> {to ?? "?"}: {text}", WhisperColour, ClientLog.Tab.Whisper);
                break;
            case ChatChannel.Combat:
                var isLoot = from == "LOOT";
                session.Log.Chat(text, isLoot ? LootColour : RewardColour, ClientLog.Tab.Combat);
                // Other loot lines get the colour but no sound.
                if (isLoot && text.StartsWith("You looted", StringComparison.Ordinal))
                    session.Scene.Sound?.Loot();
                break;
            default:
                session.Log.Chat($"{from}: {text}", LocalColour, ClientLog.Tab.Local);
                break;
        }
    }

    // Loot and notices may well come twice.
    private bool IsCopy(ChatMessage message)
    {
        // Returns before the fields change, so a loot line between two copies does not hide the
        // second one.
        if (message.Channel is ChatChannel.System or ChatChannel.Combat)
            return false;
        // Only the message just before counts: A, B, A within the time shows all three. A copy
        // restarts the time, so the same message at 0, 0.4 and 0.8 seconds shows once.
        var isCopy = message == last && session.Now - lastAt < CopySeconds;
        last = message;
        lastAt = session.Now;
        return isCopy;
    }

    // A line break in a message could pass for a line of somebody else.
    private static string OneLine(string? text) =>
        string.Create(text?.Length ?? 0, text, static (line, text) =>
        {
            // Replaces one character by one, so the length stays: "a\r\nb" gets two spaces. The
            // two Unicode separators are named because IsControl does not cover them. Null has
            // length 0, so the loop never touches it.
            for (var i = 0; i < line.Length; i++)
                line[i] = char.IsControl(text![i]) || text[i] is '\u2028' or '\u2029' ? ' ' : text[i];
        });
}
