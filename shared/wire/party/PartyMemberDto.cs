/*
 * Makes one row of PartyUpdate. Debuffs and Buffs are plain strings, Effects holds whole BuffDto
 * entries; each may be null.
 */
namespace Game.Shared;

public sealed record PartyMemberDto(
    Guid Id, // The id of the member's entity.
    string Name,
    int Level,
    string ClassName,
    int Hp,
    int MaxHp,
    int Mp,
    int MaxMp,
    bool IsLeader,
    PartyMemberStatus Status = PartyMemberStatus.Online,
    string[]? Debuffs = null,
    string[]? Buffs = null,
    BuffDto[]? Effects = null);
