namespace Game.Server;

/// <summary>A blessing, potion or the like that still lasts while its bearer is out of the world. Its time stands still.</summary>
/// <param name="Whole">The skill of which this is one part; "" for one that stands alone.</param>
internal sealed record KeptEffect(string Skill, int Level, long Ticks, string Whole, int WholeLevel = 1, int Stacks = 1);
