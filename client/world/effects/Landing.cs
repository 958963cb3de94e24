namespace Game.Client;

/// <summary>What is seen where a blow, shot or spell arrives.</summary>
internal enum Landing : byte { None, Impact, ImpactCrit, ImpactDim, Heal, Mana, Aura, Debuff }
