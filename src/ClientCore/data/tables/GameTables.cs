/*
 * Fills the shared table sets, each reached through its Instance, with text that the caller
 * supplies by table name. Load lets one thread in at a time, returns at once if the work is done,
 * and otherwise loads the item tables first and then the other sets one after another. The caller
 * decides where the text comes from.
 */
namespace ClientCore;

/// <summary>
/// The tables that client and local world share. They are loaded once a process, by whoever needs them first.
/// </summary>
public static class GameTables
{
    /// <summary>
    /// Makes a second caller wait until the first has finished, so that it does not return from
    /// Load with only some sets filled.
    /// </summary>
    private static readonly Lock Loading = new();

    /// <summary>
    /// These go into the one ItemTemplateSet, with a loadConfig call for each, in this order.
    /// </summary>
    private static readonly string[] ItemTables =
    [
        "itemequipment", "itemexperience", "itemfragment", "itemhalidom", "itemlottery", "itemgift", "itemlotterykey",
        "itemmaterial", "itemselectiongift", "itemmonthcard", "itemjewel",
    ];

    /// <summary>
    /// Read without the lock, so it can be false while another thread is still loading; calling
    /// Load waits for that thread.
    /// </summary>
    public static bool AreLoaded { get; private set; }

    /// <summary>Fills every table set, unless somebody has done so.</summary>
    /// <param name="text">Gives a table's text by its name, empty for one that is missing.</param>
    public static void Load(Func<string, string> text)
    {
        lock (Loading)
        {
            // Checked inside the lock, so a thread that had to wait finds the work done and asks
            // for no text.
            if (AreLoaded)
                return;
            foreach (string table in ItemTables)
                ItemTemplateSet.Instance.loadConfig(text(table));
            // One set takes two tables in a single call, so both texts are fetched before it
            // starts.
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
            // Takes no text and works on the set that the call before has filled, so keep the two
            // in this order.
            HalidomSystem.EnchantExp.Instance.buildWorthExp();
            SkillStateTemplateSet.Instance.loadConfig(text("skillstatedesc"));
            MineSystem.BattlePointToExtraCapacity.Instance.loadConfig(text("minebattlepoint"));
            TeamUpgradeSet.Instance.loadConfig(text("playerlevelup"));
            ActivityRuleSet.Instance.loadConfig(text("activityrule"));
            SystemExplainSet.Instance.loadConfig(text("Explain"));
            Card.LevelParamSet.Instance.loadConfig(text("cardlevelparams"));
            CardWakenDisplaySet.Instance.loadConfig(text("cardwakendisplay"));
            SpecialEquipStarDisplaySet.Instance.loadConfig(text("spequipmentstardisplay"));
            // Three tables go into one set, each through a method of its own, so name and method
            // have to be changed together.
            SummitArenaDisplaySet.Instance.loadDailyConfig(text("summitarenarank"));
            SummitArenaDisplaySet.Instance.loadHighestConfig(text("summitarenahighestrank"));
            SummitArenaDisplaySet.Instance.loadDefenseConfig(text("summitarenadefendreward"));
            ArenaRankDisplaySet.Instance.loadConfig(text("arenarank"));
            HalidomEffectDisplaySet.Instance.loadConfig(text("halidomeffect"));
            // Set last: if a table throws, this stays false and the next Load starts again from
            // the first table.
            AreLoaded = true;
        }
    }
}
