using System.Text.Json.Serialization;
using Game.Shared;

namespace Game.Server;

/// <summary>An account as it is kept on disk.</summary>
internal sealed class Account
{
    public required string Name { get; init; }
    public required PasswordHash Password { get; init; }
    public long Platinum { get; set; }
    public List<InventoryItemDto> Warehouse { get; init; } = []; // Shared by all characters.

    [JsonIgnore] // They are kept one by one.
    public List<Character> Characters { get; init; } = [];
}
