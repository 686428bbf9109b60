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

    /// <summary>Tells that gear was put on, and what it gives more or less than what was worn in its place.</summary>
    public static void TellWorn(IEnumerable<Item?> before, IEnumerable<Item?> now)
    {
        var (old, worn) = (Sum(before), Sum(now));
        Tell(["Equipped", .. Of(old, worn), .. Of(worn, old).Select(static loss => $"<color=#FF9A80>{loss.Trim().Replace('+', '-')}</color>")]);

        static Dictionary<MagicAttribute, int> Sum(IEnumerable<Item?> pieces) =>
            pieces.SelectMany(static piece => piece?.Attributes ?? []).GroupBy(static a => a.Key, static a => a.Value).ToDictionary(static a => a.Key, static a => a.Sum());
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
