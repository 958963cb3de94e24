using Game.Shared;

namespace Game.Server;

/// <summary>A class that a character has but does not play now, with all that belongs to it alone.</summary>
internal sealed record RestingClass(
    int Slot, Race Race, BaseClass BaseClass, int SecondClass, int ThirdClass, int FourthClass,
    int Level, long Exp, int SkillPoints, Dictionary<string, int> Skills, string?[] SkillBar);
