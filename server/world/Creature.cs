using System.Security.Cryptography;
using System.Text;
using Game.Shared;

namespace Game.Server;

/// <summary>Anybody in the world: a player's character, a mob or an NPC.</summary>
/// <param name="key">
/// Names this creature and no other. The id comes from it, so that after a restart players still find their target.
/// </param>
internal abstract class Creature(string key)
{
    public Guid Id { get; } = new(SHA256.HashData(Encoding.UTF8.GetBytes(key)).AsSpan(0, 16));
    public abstract string Name { get; }
    public abstract int Level { get; }
    public abstract FightStats Stats { get; }

    /// <summary>What gear, passives and running effects change about it.</summary>
    public Bonuses Bonuses { get; protected set; } = new();

    /// <summary>In server units a second.</summary>
    public abstract float Speed { get; }
    public float X { get; private set; }
    public float Y { get; private set; }

    /// <summary>Where it is walking to.</summary>
    public Vec2? Destination { get; set; }
    public int Hp { get; private set; }
    public int Mp { get; private set; }
    public bool Dead { get; private set; }

    /// <summary>Counts the jumps, so that nobody sees the creature race across the world.</summary>
    public byte Warp { get; private set; }

    /// <summary>Whom it is fighting.</summary>
    public Creature? Enemy { get; set; }
    public long NextSwingAt { get; set; }
    public Effects Effects { get; } = new();

    /// <summary>The skill that it is about to use.</summary>
    public Cast? Cast { get; set; }

    /// <summary>On a way that it does not walk, such as a charge; it can do nothing until it is there.</summary>
    public bool Carried { get; set; }

    /// <summary>Something that others see often change has changed: place, health and the like.</summary>
    public bool Changed { get; set; }

    /// <summary>Something that others see rarely change has changed: level, looks, weapon.</summary>
    public bool Renewed { get; private set; }

    /// <summary>Works the stats out again, after anything that they depend on has changed.</summary>
    public virtual void RefreshSheet() => Renew();

    public abstract EntityDto ToEntity();

    public virtual EntityLean ToLean() => new(Id, X, Y, Speed, Hp, Mp, Dead, Disconnected: false, PvpFlag.Innocent, Warp);

    public void StepTo(float x, float y)
    {
        (X, Y) = (x, y);
        Changed = true;
    }

    public void JumpTo(float x, float y)
    {
        Destination = null;
        Warp++;
        StepTo(x, y);
    }

    public virtual void SetHp(int hp)
    {
        hp = Dead ? 0 : Math.Clamp(hp, 0, Stats.MaxHp);
        Changed |= hp != Hp;
        Hp = hp;
    }

    public void SetMp(int mp)
    {
        mp = Math.Clamp(mp, 0, Stats.MaxMp);
        Changed |= mp != Mp;
        Mp = mp;
    }

    public void Die()
    {
        SetHp(0);
        Dead = true;
        Enemy = null;
        Destination = null;
        Changed = true;
    }

    public void Revive(int hp)
    {
        Dead = false;
        SetHp(hp);
        Changed = true;
    }

    public void Renew() => Renewed = true;

    public void ChangesTold() => Changed = Renewed = false;

    public float DistanceTo(Creature other) => DistanceTo(other.X, other.Y);

    public float DistanceTo(float x, float y) => MathF.Sqrt((X - x) * (X - x) + (Y - y) * (Y - y));
}
