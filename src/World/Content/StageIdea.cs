using ClientCore;

namespace World;

/// <summary>What a stage of the campaign has of its own.</summary>
public sealed class StageIdea
{
    public string Name = "";
    public string Text = "";

    /// <summary>The normal stage of the chapter that this one repeats, by its place. What isn't said here is as it is there.</summary>
    public int Of;

    /// <summary>Who stands with the first group of the stage that is repeated, or comes with its heroes.</summary>
    public List<Dungeon.Monster> Joins = [];

    public int? Map;
    public int? Time;
    public Dungeon.GameType? Game;

    /// <summary>Whose head marks it on the map.</summary>
    public int? Icon;
    public bool? IsBoss;

    /// <summary>The last of its three stars. Those before are for the victory and for heroes who all stay alive.</summary>
    public List<Dungeon.StarCondition>? Stars;

    /// <summary>What the first victory gives on top.</summary>
    public List<Reward> First = [];

    /// <summary>The box that stands behind it on the map.</summary>
    public List<Reward> Box = [];
    public List<Drop> Drops = [];

    /// <summary>The heroes begin at the first place of the map, unless it says another.</summary>
    public List<Dungeon.Action>? Script;
}
