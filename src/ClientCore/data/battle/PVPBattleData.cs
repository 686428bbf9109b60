namespace ClientCore;

/// <summary>The set-up of a battle against another player's stored team.</summary>
public sealed class PVPBattleData : IRecord
{
    /// <summary>Names the battle when it is finished.</summary>
    public string UUID = "";
    public List<Card> Attackers = [];
    public List<Card> Defenders = [];

    /// <summary>Units that skills may call, by their <see cref="Card.ID"/>.</summary>
    public OrderedDictionary<int, Card> Summoned = [];

    /// <summary>Every skill of every unit, by its id.</summary>
    public OrderedDictionary<int, Skill> Skills = [];

    /// <inheritdoc cref="BattleData.CampDamageAmplify"/>
    public Dictionary<int, int> CampDamageAmplify = [];

    /// <inheritdoc cref="BattleData.CampDamageAmplify"/>
    public Dictionary<int, int> CampDamageResist = [];

    public void Sync(Wire w)
    {
        w.FixedText(ref UUID);
        w.Skip(1);
        var attackers = w.Count8(Attackers);
        var defenders = w.Count8(Defenders);
        var summoned = w.Count8(Summoned);
        var skills = w.Count32(Skills);
        var camps = w.Count8(CampDamageAmplify);
        CampFactors.Sync(w, CampDamageAmplify, CampDamageResist, camps);
        w.List(Attackers, attackers);
        w.List(Defenders, defenders);
        w.Map(Summoned, summoned, card => card.ID);
        w.Map(Skills, skills, skill => skill.ID);
    }
}
