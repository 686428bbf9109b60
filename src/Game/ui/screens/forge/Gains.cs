using ClientCore;

namespace Game;

/// <summary>Tells what something has gained, as in "Attack +12".</summary>
public static class Gains
{
    public static IEnumerable<string> Of(IEnumerable<KeyValuePair<MagicAttribute, int>> before, IReadOnlyDictionary<MagicAttribute, int> after)
    {
        var old = new Dictionary<MagicAttribute, int>(before);
        return after.Where(a => a.Value > old.GetValueOrDefault(a.Key)).Select(a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value - old.GetValueOrDefault(a.Key)));
    }

    public static void Tell(IEnumerable<KeyValuePair<MagicAttribute, int>> before, IReadOnlyDictionary<MagicAttribute, int> after) => Tell(Of(before, after));

    public static void Tell(IEnumerable<string> gains)
    {
        foreach (var gain in gains)
            Message.Instance.sendHighNotice(gain);
    }

    /// <summary>Tells what a level that was just reached brings for good.</summary>
    public static void TellBonuses(IEnumerable<LevelBonus> bonuses, int level)
    {
        foreach (var bonus in bonuses.Where(b => b.Level == level))
        {
            if (bonus.Attributes.Count > 0)
                Message.Instance.sendHighNotice("Activate " + string.Join(' ', bonus.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value))));
            if (bonus.SkillID > 0 && SkillTemplateSet.Instance.getSkillTemplate(bonus.SkillID).Name is { Length: > 0 } name)
                Message.Instance.sendHighNotice($"Activate[{name}]");
        }
    }
}
