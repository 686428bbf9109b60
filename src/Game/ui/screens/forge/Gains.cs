using ClientCore;

namespace Game;

/// <summary>Tells what something has gained, as in "Attack +12", all of it at once.</summary>
public static class Gains
{
    public static void Tell(IReadOnlyDictionary<MagicAttribute, int> before, IReadOnlyDictionary<MagicAttribute, int> after) => Tell(Of(before, after));

    public static void Tell(IEnumerable<string> gains)
    {
        if (string.Join("   ", gains.Select(static g => g.Trim())) is { Length: > 0 } text)
            Message.Instance.sendHighNotice(text);
    }

    public static IEnumerable<string> Of(IReadOnlyDictionary<MagicAttribute, int> before, IReadOnlyDictionary<MagicAttribute, int> after) =>
        after.Select(a => (a.Key, Gain: a.Value - before.GetValueOrDefault(a.Key))).Where(static a => a.Gain > 0).Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Gain));

    /// <summary>What levels that were just reached bring for good.</summary>
    public static IEnumerable<string> Activated(IEnumerable<LevelBonus>? bonuses)
    {
        foreach (var bonus in bonuses ?? [])
        {
            if (bonus.Attributes.Count > 0)
                yield return "Activate " + string.Join(' ', bonus.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value).Trim()));
            if (bonus.SkillID > 0 && SkillTemplateSet.Instance.getSkillTemplate(bonus.SkillID).Name is { Length: > 0 } name)
                yield return $"Activate[{name}]";
        }
    }
}
