/*
 * Gives the game's tables short names on Global. Each property passes on the Instance of its
 * table's class and keeps nothing itself, so a caller sees whatever Instance yields at the moment
 * of reading. None has a setter, so a table can't be exchanged through these names.
 */
using ClientCore;

namespace Game;

/// <summary>The tables of the game.</summary>
public static partial class Global
{
    /// <summary>
    /// Here and below, property and class differ only in the case of the first letter:
    /// itemTemplateSet is the table object, ItemTemplateSet its type.
    /// </summary>
    public static ItemTemplateSet itemTemplateSet => ItemTemplateSet.Instance;
    public static CardTemplateSet cardTemplateSet => CardTemplateSet.Instance;
    public static DungeonSet dungeonSet => DungeonSet.Instance;
    public static MonsterGuideSet monsterGuideSet => MonsterGuideSet.Instance;
    public static SkillTemplateSet skillTemplateSet => SkillTemplateSet.Instance;
    public static MapSet mapSet => MapSet.Instance;
    public static RuneSet runeSet => RuneSet.Instance;
    public static CardsOutputSet cardsOutputSet => CardsOutputSet.Instance;
    public static CardsRefineSet cardsRefineSet => CardsRefineSet.Instance;
    /// <summary>
    /// The four enchant tables have similar names but separate types, so check which one a
    /// calculation needs before changing it.
    /// </summary>
    public static HalidomSystem.EnchantBaseExp enchantBaseExp => HalidomSystem.EnchantBaseExp.Instance;
    public static HalidomSystem.EnchantExpParams enchantExpParams => HalidomSystem.EnchantExpParams.Instance;
    public static HalidomSystem.EnchantExtraExp enchantExtraExp => HalidomSystem.EnchantExtraExp.Instance;
    public static HalidomSystem.EnchantExp enchantExp => HalidomSystem.EnchantExp.Instance;
    public static MineSystem.BattlePointToExtraCapacity battlePointToExtraCapacity => MineSystem.BattlePointToExtraCapacity.Instance;
    public static ActivityRuleSet activityRuleSet => ActivityRuleSet.Instance;
    public static SystemExplainSet systemExplainSet => SystemExplainSet.Instance;
    public static SkillStateTemplateSet skillStateTemplateSet => SkillStateTemplateSet.Instance;
    public static Card.LevelParamSet levelParamSet => Card.LevelParamSet.Instance;
    public static CardWakenDisplaySet cardWakenDisplaySet => CardWakenDisplaySet.Instance;
    public static SpecialEquipStarDisplaySet specialEquipStarDisplaySet => SpecialEquipStarDisplaySet.Instance;
    public static ArenaRankDisplaySet arenaRankDisplaySet => ArenaRankDisplaySet.Instance;
    public static SummitArenaDisplaySet summitArenaDisplaySet => SummitArenaDisplaySet.Instance;
    public static HalidomEffectDisplaySet halidomEffectDisplaySet => HalidomEffectDisplaySet.Instance;
}
