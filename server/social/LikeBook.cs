using Game.Shared;

namespace Game.Server;

/// <summary>The likes that a character has received and given, as they are kept on disk.</summary>
internal sealed class LikeBook
{
    private int day;

    public int[] Ring { get; init; } = new int[Charisma.WindowDays];
    public int Day { get => day; set => day = value; }
    public List<string> GiversToday { get; init; } = [];
    public long Lifetime { get; set; }
    public int GivenOn { get; set; } // The day on which this many were given.
    public int Given { get; set; }

    public int Current => Charisma.Current(Ring, Day, Charisma.Today());

    public Charisma.Refusal Receive(string giver)
    {
        var refusal = Charisma.TryReceive(Ring, ref day, GiversToday, giver, Charisma.Today());
        if (refusal == Charisma.Refusal.None)
            Lifetime += Charisma.PointsPerRecommendation;
        return refusal;
    }

    public void Force(int value) => Charisma.ForceCurrent(Ring, ref day, GiversToday, value, Charisma.Today());

    /// <summary>All that one may give in a day are given.</summary>
    public bool IsSpent => GivenOn == Charisma.Today() && Given >= GameConstants.DailyLikeBudget;

    public void Spend() => (GivenOn, Given) = (Charisma.Today(), GivenOn == Charisma.Today() ? Given + 1 : 1);
}
