using ClientCore;

namespace World;

/// <summary>A player or resident in a match.</summary>
internal sealed class Fighter(BattlePlayer player, int index, int side)
{
    public BattlePlayer Player { get; } = player;

    public int Index { get; } = index;

    public int Side { get; } = side;

    /// <summary>All heroes, in the order of their places.</summary>
    public List<Unit> Units { get; } = [];

    /// <summary>The hero whom the player steers.</summary>
    public Unit? Steered { get; set; }

    /// <summary>The connection; none for residents, and while a player is away.</summary>
    public Visitor? Visitor { get; set; }

    /// <summary>Sees the field and can act.</summary>
    public bool IsReady { get; set; }

    /// <summary>Has gone for good; the heroes fight on by themselves.</summary>
    public bool HasLeft { get; set; }

    public int Kills { get; set; }

    public int Deaths { get; set; }

    public int Damage { get; set; }

    /// <summary>Somebody else decides for the heroes.</summary>
    public bool IsLed => Player.IsResident || !IsReady;
}
