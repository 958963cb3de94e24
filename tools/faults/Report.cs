/*
 * Prints one line per check and folds the outcome into AllWell, which cannot become true again
 * after a failure.
 */
namespace Game.Faults;

/// <summary>Prints each figure beside its limit, and remembers whether all were kept.</summary>
internal sealed class Report
{
    public bool AllWell { get; private set; } = true;

    public void Title(string fault) => Console.WriteLine($"\n{fault}");

    /// <summary>
    /// A value equal to the limit passes; the infinity that Player.Until returns fails against a
    /// finite one.
    /// </summary>
    public void AtMost(string what, double value, double limit, string unit) =>
        Line(value <= limit, $"{what,-58}{value,9:0.###} {unit} (at most {limit:0.###})");

    public void Holds(string what, bool holds) => Line(holds, what);

    private void Line(bool well, string text)
    {
        AllWell &= well;
        Console.WriteLine($"  {(well ? "ok    " : "WRONG ")}{text}");
    }
}
