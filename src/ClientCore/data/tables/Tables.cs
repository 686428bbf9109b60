using System.Collections.Concurrent;

namespace ClientCore;

/// <summary>
/// The tables of one game or one world. Each has its own, and makes them those of the thread that it runs on: there,
/// every set's <c>Instance</c> is the one of these tables.
/// </summary>
public sealed class Tables
{
    private static readonly string[] ItemTables =
    [
        "itemequipment", "itemexperience", "itemfragment", "itemhalidom", "itemlottery", "itemgift", "itemlotterykey",
        "itemmaterial", "itemselectiongift", "itemmonthcard", "itemjewel",
    ];

    [ThreadStatic] private static Tables? current;

    private readonly ConcurrentDictionary<Type, object> sets = [];

    /// <summary>Those of the game or world that runs on this thread.</summary>
    public static Tables Current
    {
        get => current ?? throw new InvalidOperationException("Neither a game nor a world runs on this thread, so it has no tables.");
        set => current = value;
    }

    /// <summary>Reads all of them.</summary>
    /// <param name="text">Gives a table's text by its name, empty for one that is missing.</param>
    public static Tables Load(Func<string, string> text)
    {
        Tables tables = new();
        // Rows look up others while they are read.
        using (tables.Lend())
        {
            foreach (var table in ItemTables)
                ItemTemplateSet.Instance.loadConfig(text(table));
            SkillTemplateSet.Instance.loadConfig(text("skills_modified"), text("skills_modified_extravalue"));
            DungeonSet.Instance.loadConfig(text("dungeons"));
            MonsterGuideSet.Instance.loadConfig(text("monsterguide"));
            CardTemplateSet.Instance.loadConfig(text("cards"));
            MapSet.Instance.loadConfig(text("map"));
            RuneSet.Instance.loadConfig(text("rune"));
            CardsRefineSet.Instance.loadConfig(text("cardrefining"));
            CardsOutputSet.Instance.loadConfig(text("cardsoutput"));
            HalidomSystem.EnchantBaseExp.Instance.loadConfig(text("halidombaseexp"));
            HalidomSystem.EnchantExpParams.Instance.loadConfig(text("halidomexpparams"));
            HalidomSystem.EnchantExtraExp.Instance.loadConfig(text("halidomextraexp"));
            HalidomSystem.EnchantExp.Instance.loadConfig(text("halidomexp"));
            HalidomSystem.EnchantExp.Instance.buildWorthExp();
            SkillStateTemplateSet.Instance.loadConfig(text("skillstatedesc"));
            MineSystem.BattlePointToExtraCapacity.Instance.loadConfig(text("minebattlepoint"));
            TeamUpgradeSet.Instance.loadConfig(text("playerlevelup"));
            ActivityRuleSet.Instance.loadConfig(text("activityrule"));
            SystemExplainSet.Instance.loadConfig(text("Explain"));
            Card.LevelParamSet.Instance.loadConfig(text("cardlevelparams"));
            CardWakenDisplaySet.Instance.loadConfig(text("cardwakendisplay"));
            SpecialEquipStarDisplaySet.Instance.loadConfig(text("spequipmentstardisplay"));
            SummitArenaDisplaySet.Instance.loadDailyConfig(text("summitarenarank"));
            SummitArenaDisplaySet.Instance.loadHighestConfig(text("summitarenahighestrank"));
            SummitArenaDisplaySet.Instance.loadDefenseConfig(text("summitarenadefendreward"));
            ArenaRankDisplaySet.Instance.loadConfig(text("arenarank"));
            HalidomEffectDisplaySet.Instance.loadConfig(text("halidomeffect"));
        }
        return tables;
    }

    /// <summary>The set of one kind, empty until it is loaded.</summary>
    public TSet Of<TSet>() where TSet : class, new() => (TSet)sets.GetOrAdd(typeof(TSet), static _ => new TSet());

    /// <summary>Makes these the thread's tables until what this returns is disposed.</summary>
    public Loan Lend()
    {
        Loan loan = new(current);
        current = this;
        return loan;
    }

    public readonly ref struct Loan
    {
        private readonly Tables? before;

        internal Loan(Tables? before) => this.before = before;

        public void Dispose() => current = before;
    }
}
