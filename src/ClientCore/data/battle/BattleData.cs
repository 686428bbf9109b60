namespace ClientCore;

/// <summary>The set-up of a battle against the environment.</summary>
public sealed class BattleData : IRecord
{
    /// <summary>Names the battle when it is finished.</summary>
    public string UUID = "";
    public Dungeon.Type DungeonType;
    public Dungeon.GameType GameType;
    public int MapID;
    public int DungeonID;

    /// <summary>The chapter.</summary>
    public int GroupID;

    /// <summary>The player's heroes.</summary>
    public List<Card> Team = [];

    /// <summary>The battle's script.</summary>
    public List<Dungeon.Action> Actions = [];

    /// <summary>Every skill of every unit, by its id.</summary>
    public OrderedDictionary<int, Skill> Skills = [];

    /// <summary>The units that the script names, by their <see cref="Card.ID"/>.</summary>
    public OrderedDictionary<int, Card> Monsters = [];

    /// <summary>By the attacker's camp × 65,536 + the target's.</summary>
    public Dictionary<int, int> CampDamageAmplify = [];

    /// <inheritdoc cref="CampDamageAmplify"/>
    public Dictionary<int, int> CampDamageResist = [];

    /// <summary>Whether the script broke off at an unknown action, behind which nothing can be read.</summary>
    public bool IsCutOff { get; private set; }

    public void Sync(Wire w)
    {
        w.FixedText(ref UUID);
        w.Enum8(ref DungeonType);
        w.Enum8(ref GameType);
        w.Int32(ref MapID);
        w.Int32(ref DungeonID);
        w.Int32(ref GroupID);
        var team = w.Count32(Team);
        var monsters = w.Count32(Monsters);
        var skills = w.Count32(Skills);
        var actions = w.Count32(Actions);
        var camps = w.Count8(CampDamageAmplify);
        CampFactors.Sync(w, CampDamageAmplify, CampDamageResist, camps);
        w.List(Team, team);
        w.Map(Monsters, monsters, card => card.ID);
        w.Map(Skills, skills, skill => skill.ID);
        IsCutOff = !Dungeon.Action.SyncScript(w, Actions, actions, Monsters);
    }
}
