namespace Game.Client;

/// <summary>How lists of items are ordered. Stored as a number.</summary>
internal enum ItemSort { Name, NameDesc, Rarity, RarityAsc, Type, Custom }
