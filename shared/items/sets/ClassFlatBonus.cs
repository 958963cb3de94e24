namespace Game.Shared;

/// <summary>Whole-number bonuses to stats and combat values.</summary>
public sealed record ClassFlatBonus(
    int Con = 0,
    int Atk = 0,
    int Wit = 0,
    int Agi = 0,
    int MaxHp = 0,
    int MaxMp = 0,
    int Defence = 0,
    int Attack = 0,
    int Evasion = 0,
    int Accuracy = 0)
{
    public ClassFlatBonus Scaled(float f)
    {
        return new ClassFlatBonus(
            Times(Con), Times(Atk), Times(Wit), Times(Agi), Times(MaxHp),
            Times(MaxMp), Times(Defence), Times(Attack), Times(Evasion), Times(Accuracy));

        int Times(int value) => (int)MathF.Round(value * f);
    }
}
