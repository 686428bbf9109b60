using System.Globalization;
using ClientCore;
using static ClientCore.ActivityDungeon.Type;
using static ClientCore.Card.SubType;

namespace Game;

// How its team is chosen: from the main team before the battle, or on a page with all heroes.
public abstract partial class Errand
{
    /// <summary>What scripts know it by.</summary>
    public virtual DungeonArrayType Kind => DungeonArrayType.DAT_Normal;

    /// <summary>Which heroes are admitted.</summary>
    public virtual ActivityDungeon.Type Heroes => T_Normal;

    /// <summary>Heroes come with the wounds that the battles before have left.</summary>
    public virtual bool HasWounds => false;

    /// <summary>The strength of the main team is that of all six.</summary>
    public virtual bool CountsReserves => false;

    public virtual TeamPage TeamPage { get; } = new(Middle: "The first one is yours to steer");

    /// <summary>Whom the player chooses from on the page; none for all heroes.</summary>
    public virtual List<Card>? Candidates => null;

    /// <summary>The heroes whom the page begins with, by their ids.</summary>
    public virtual IEnumerable<int>? LastTeam => Recall(TeamFile);

    /// <summary>Asks the server for the team that the page begins with when <see cref="LastTeam"/> is none.</summary>
    public virtual Request? TeamQuestion => null;

    /// <summary>Where this machine keeps the team of the page.</summary>
    protected virtual string? TeamFile => null;

    /// <summary>The only role that is admitted; none where all are.</summary>
    public Card.SubType? Role => Heroes switch
    {
        T_StrengthOnly => ST_Defense,
        T_AgilityOnly => ST_Support,
        T_IntellectOnly => ST_Attack,
        _ => null,
    };

    public bool Admits(Card hero) => Role is null || hero.CardSubType == Role;

    /// <summary>The hero is worth more here than elsewhere.</summary>
    public virtual bool HasBonus(int heroID) => false;

    /// <summary>What such heroes have added to a reward; empty for nothing.</summary>
    public virtual string BonusOn(AttributeType reward) => "";

    /// <summary>The player has put a team together on the page.</summary>
    public virtual void Take(Client client, IReadOnlyList<Card> team)
    {
        Remember(team);
        Start(client, Indexes(team));
    }

    /// <summary>The player has left the page with this team, without a battle.</summary>
    public virtual void Keep(IReadOnlyList<Card> team)
    {
    }

    protected static List<int> Indexes(IEnumerable<Card> team) => [.. team.Select(static hero => hero.Index)];

    /// <summary>The ids of heroes, each behind a bar: "|101|205".</summary>
    protected static IEnumerable<int>? Recall(string? file) => file is not null && PlayerFile.Read(file) is { } text
        ? text.Split('|', StringSplitOptions.TrimEntries).Select(static id => int.TryParse(id, CultureInfo.InvariantCulture, out var hero) ? hero : 0)
        : null;

    protected void Remember(IEnumerable<Card> team)
    {
        if (TeamFile is { } file)
            PlayerFile.Write(file, string.Concat(team.Select(static hero => $"|{hero.ID}")));
    }
}
