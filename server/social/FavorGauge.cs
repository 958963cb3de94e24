namespace Game.Server;

/// <summary>The wayfarer's favor and blessing of a character, as they are kept on disk.</summary>
internal sealed class FavorGauge
{
    public double Points { get; set; }
    public DateTime CountedAt { get; set; } = DateTime.UtcNow; // Time is credited up to here, also for the time away.
    public double Blessing { get; set; } // Per cent.
    public int BlessingSecondsLeft { get; set; }
    public DateTime PotionAt { get; set; }
}
