namespace ClientCore;

/// <summary>
/// Wording that is ours to change, in one place for whoever translates it. Texts that are fixed from outside stand
/// where they are used.
/// </summary>
public static class Texts
{
    public const string GuildAidOrder = "Organization Aid Order";
    public const string WorkshopExperience = "Workshop EXP";
    public const string SkillEssence = "Skill Essence";
    public const string GuildAidOrderUse = "Organization Aid Orders are needed in the workshop.";
    public const string WorkshopExperienceUse = "Workshop EXP is needed in the organization's workshop.";
    public const string SkillEssenceUse = "Skill Essences are needed in the organization's workshop.";

    public const string Open = "open";
    public const string NotOpen = "not open";
    public const string Claimed = "claimed";
    public const string NotClaimed = "not claimed";

    public const string Price = "price";
    public const string SoldOut = "sold out";
    public const string Available = "available";
    public const string Needs = "needs";

    public const string NormalDungeon = "Normal";
    public const string HeroDungeon = "Hero";
    public const string EventDungeon = "Event";
    public const string PurgatoryDungeon = "Purgatory";
    public const string UnknownDungeon = "Unknown";

    public const string Boss = "the boss";
    public const string DefendBase = "Protect your base";
    public const string TowerLife = "Your towers' HP at least {0}%";
    public const string Aced = "Wipe out the enemy team";

    public const string Robot = "robot";
    public const string Player = "player";
    public const string Friend = "friend";
    public const string Stranger = "stranger";
    public const string Done = "done";
    public const string NotDone = "not done";

    /// <summary>A number of things that can be counted, as in "1 day" and "2 days".</summary>
    public static string Count(int number, string one) => $"{number:N0} {one}{(number == 1 ? "" : "s")}";
}
