namespace Game.Content;

/// <summary>What a skill is made of; tells an icon's colours. The plate lies behind, the ink is the drawing's own colour.</summary>
internal sealed record School(int Plate, int Ink)
{
    private static readonly Dictionary<string, School> All = new()
    {
        ["steel"] = new(0x41546E, 0xA9C2E0),
        ["blood"] = new(0x7E1D28, 0xEE5340),
        ["ember"] = new(0x8E3A12, 0xFF9433),
        ["holy"] = new(0x86621C, 0xFFD55E),
        ["leaf"] = new(0x27602F, 0x86DA5C),
        ["venom"] = new(0x4A5E10, 0xC3E532),
        ["frost"] = new(0x1C6080, 0x86E2FF),
        ["mana"] = new(0x1E4192, 0x5CABFF),
        ["arcane"] = new(0x4D2A8C, 0xC18CFF),
        ["shadow"] = new(0x3A2450, 0xB46EDC),
        ["wind"] = new(0x1A6A64, 0x7BF0D2),
        ["earth"] = new(0x64482E, 0xDDAC6A),
        ["hunt"] = new(0x55602A, 0xE2D77C),
        ["song"] = new(0x822A64, 0xFF9AD3),
        ["plain"] = new(0x3E3A46, 0xC9C2B8),
    };

    public static School Get(string name) => All.TryGetValue(name, out var school) ? school : throw new KeyNotFoundException($"No school '{name}'.");
}
