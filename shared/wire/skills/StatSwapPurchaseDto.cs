namespace Game.Shared;

public sealed record StatSwapPurchaseDto(
    string SkillId,
    int Rungs); // How many more to buy.
