using ClientCore;

namespace World;

/// <summary>Dungeons of one sort that are open on some days, for a few victories each.</summary>
public sealed class DailyEvent
{
    public int ID;
    public string Name = "";
    public string Description = "";

    /// <summary>Who may enter.</summary>
    public ActivityDungeon.Type Heroes;

    public int Level;
    public int Attempts;

    /// <summary>Days of the week, 0 for Monday.</summary>
    public List<int> Days = [];

    /// <summary>The easiest first.</summary>
    public List<int> Dungeons = [];

    /// <summary>What diamonds buy for it.</summary>
    public ResShop.Type Purchase => ResShop.Type.T_ActivityDungeon_1 + ID - 1;

    public bool Admits(Card hero) => Heroes switch
    {
        ActivityDungeon.Type.T_StrengthOnly => hero.CardSubType == Card.SubType.ST_Defense,
        ActivityDungeon.Type.T_AgilityOnly => hero.CardSubType == Card.SubType.ST_Support,
        ActivityDungeon.Type.T_IntellectOnly => hero.CardSubType == Card.SubType.ST_Attack,
        _ => true
    };
}
