using System.Text.RegularExpressions;
using ClientCore;
using Engine;
using World;
using static World.SkillEffect;

namespace Content;

/// <summary>
/// Skills do on the battle server what their texts say, with the numbers that their rows have. One that can't is named in the rules
/// of the lobby.
/// </summary>
public sealed class SkillPromises : IContentRule
{
    private const string Rows = "world/skills.json";
    private const string Table = "settings/skills_modified.tsv";
    private const int LobbyRules = 20;

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(PlayableDungeons.Table) || !source.Files.Contains(Rows) || !source.Files.Contains(Table)
            || WorldFiles.Read<SkillBook>(source, Rows, mistakes) is not { } rules)
            return;
        using var tables = Tables.Load(name => name == CampaignBook.Table ? "" : WorldContent.TableOf(source.Folder, name)).Lend();
        var told = SystemExplainSet.Instance.getSystemExplain(LobbyRules).RuleContent;
        var lines = File.ReadAllLines(source.FullPath(Rows));
        var texts = File.ReadLines(source.FullPath(Table)).Select(static line => line.Split('\t')).Where(static cells => int.TryParse(cells[0], out _))
            .DistinctBy(static cells => cells[0]).ToDictionary(static cells => int.Parse(cells[0]), string.Concat);
        foreach (var hero in HeroBook.Heroes)
        {
            foreach (var id in hero.Skills.Where(texts.ContainsKey))
            {
                var name = SkillTemplateSet.Instance.getSkillTemplate(id).Name;
                if (!Names(told, name))
                    CheckPromises(id / 100, texts[id], $"{name} of {hero.Name}");
            }
        }

        var skills = texts.Keys.Select(HeroBook.SkillOf).OfType<Skill>().ToList();
        var owned = CardTemplateSet.Instance.Cards.Values.SelectMany(static unit => unit.Skills).ToHashSet();
        foreach (var gained in skills.Where(skill => skill.SkillType != Skill.Type.T_Normal && !owned.Contains(skill.ID)))
        {
            if (!rules.Kinds.ContainsKey(gained.SkillType))
                Tell("Kinds", $"lacks {gained.SkillType}, the kind of skill {gained.ID}");
        }

        foreach (var (number, effects) in rules.Heroes)
            effects.ForEach(effect => CheckNumbers(effect, HeroBook.SkillOf(number * 100 + 1), number.ToString()));
        foreach (var (kind, effects) in rules.Kinds)
            effects.ForEach(effect => CheckNumbers(effect, skills.Find(skill => skill.SkillType == kind), kind.ToString()));

        void CheckPromises(int skill, string text, string whose)
        {
            var effects = rules.Heroes.GetValueOrDefault(skill) ?? [];
            var isPassive = skill % 100 == 4;
            if (isPassive && effects.Count == 0)
            {
                Tell("Heroes", $"lacks {skill}, {whose}, and the lobby's rules don't say so");
                return;
            }

            var strikes = !isPassive && !rules.Strikes.GetValueOrDefault(skill).HasFlag(CastEffects.Spares);
            foreach (var column in SkillNumbers.Named(text).Distinct())
            {
                // What a skill strikes for is read where it lands, and how long it rests where it was cast.
                var isLost = column == "cooldown" ? isPassive && !effects.Exists(static effect => effect.Rests)
                    : Enum.TryParse(column, ignoreCase: true, out Number number) && !(strikes && number == Number.Param) && !effects.Exists(effect => effect.Reads(number));
                if (isLost)
                    Tell(effects.Count > 0 ? skill.ToString() : "Heroes", $"doesn't read the {column} that {whose} promises, and the lobby's rules don't say so");
            }
        }

        void CheckNumbers(SkillEffect effect, Skill? skill, string key)
        {
            if (skill is null)
                Tell(key, "isn't there");
            else if (effect.Does is null == effect.State is null)
                Tell(key, "needs either what it does or a state");
            else if (Lacks(skill, effect.Every) || Lacks(skill, effect.Uses) || Lacks(skill, effect.Below) || effect.HasStrength && Lacks(skill, effect.By))
                Tell(key, "reads a number that the skill doesn't have");
            else if (effect.NeedsTime && Read(skill, effect.Lasts) + effect.Seconds <= 0)
                Tell(key, $"needs a time for {effect.State}");
        }

        // Within a list, so that "Hard Shell" doesn't stand for "Shell".
        static bool Names(string text, string name) => Regex.IsMatch(text, $"(: |, | and ){Regex.Escape(name)}(,|\\.| and )");

        static bool Lacks(Skill skill, Number number) => number != Number.None && Read(skill, number) == 0;

        void Tell(string key, string what) =>
            mistakes.Add(new ContentException($"{key} {what}", source.FullPath(Rows), Array.FindIndex(lines, line => line.Contains($"\"{key}\"")) + 1));
    }
}
