/*
 * Compares the skill texts and the effects in the world's skill file in both directions.
 * CheckPromises starts from a text and looks for an effect that reads each number named there;
 * CheckNumbers starts from an effect and looks for the numbers it reads in the skill itself.
 * Between them stand checks for kinds of skills without an entry and for entries without a skill.
 * All of them report through Tell, which finds the line by its key. The game's tables have to be
 * loaded first, since the hero, card and skill lookups draw on them.
 */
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
        // When the skill file can't be read, Read has already told why, so the rule only stops.
        if (!source.Files.Contains(PlayableDungeons.Table) || !source.Files.Contains(Rows) || !source.Files.Contains(Table)
            || WorldFiles.Read<SkillBook>(source, Rows, mistakes) is not { } rules)
            return;
        // The campaign's table is handed over as empty text; the others come from the content
        // folder. They are lent until the method ends, so every lookup has to happen inside it.
        using var tables = Tables.Load(name => name == CampaignBook.Table ? "" : WorldContent.TableOf(source.Folder, name)).Lend();
        var told = SystemExplainSet.Instance.getSystemExplain(LobbyRules).RuleContent;
        var lines = File.ReadAllLines(source.FullPath(Rows));
        // The heading and other rows without a numeric id drop out, and the first row of an id
        // wins. All cells are joined, so a number may be named in any column.
        var texts = File.ReadLines(source.FullPath(Table)).Select(static line => line.Split('\t')).Where(static cells => int.TryParse(cells[0], out _))
            .DistinctBy(static cells => cells[0]).ToDictionary(static cells => int.Parse(cells[0]), string.Concat);
        foreach (var hero in HeroBook.Heroes)
        {
            foreach (var id in hero.Skills.Where(texts.ContainsKey))
            {
                var name = SkillTemplateSet.Instance.getSkillTemplate(id).Name;
                // The last two digits of the id are cut off, because the skill file has one entry
                // for all ids that share the rest: 1010401 is looked up as 10104.
                if (!Names(told, name))
                    CheckPromises(id / 100, texts[id], $"{name} of {hero.Name}");
            }
        }

        var skills = texts.Keys.Select(HeroBook.SkillOf).OfType<Skill>().ToList();
        var owned = CardTemplateSet.Instance.Cards.Values.SelectMany(static unit => unit.Skills).ToHashSet();
        // Skills that no card owns are looked up by their kind instead of their number, so each
        // such kind needs an entry, except T_Normal.
        foreach (var gained in skills.Where(skill => skill.SkillType != Skill.Type.T_Normal && !owned.Contains(skill.ID)))
        {
            if (!rules.Kinds.ContainsKey(gained.SkillType))
                Tell("Kinds", $"lacks {gained.SkillType}, the kind of skill {gained.ID}");
        }

        foreach (var (number, effects) in rules.Heroes)
            effects.ForEach(effect => CheckNumbers(effect, HeroBook.SkillOf(number * 100 + 1), number.ToString()));
        // A kind is judged by the first skill that has it, and one that no skill has comes out as
        // belonging to none.
        foreach (var (kind, effects) in rules.Kinds)
            effects.ForEach(effect => CheckNumbers(effect, skills.Find(skill => skill.SkillType == kind), kind.ToString()));
        // Heroes needs no such look here, as CheckNumbers tells of its unknown numbers.
        foreach (var number in rules.Strikes.Keys.Concat(rules.Ways.Keys).Where(static number => HeroBook.SkillOf(number * 100 + 1) is null))
            Tell(number.ToString(), "belongs to no skill");

        void CheckPromises(int skill, string text, string whose)
        {
            var effects = rules.Heroes.GetValueOrDefault(skill) ?? [];
            // The last two digits of the shortened number tell the place of the skill: 10104 % 100
            // is 4, a passive one.
            var isPassive = skill % 100 == 4;
            // A passive skill doesn't count as striking; any other does unless its entry carries
            // Spares. For those that strike, Param needs no effect to read it.
            var strikes = !isPassive && !rules.Strikes.GetValueOrDefault(skill).HasFlag(StrikeKind.Spares);

            // What a skill strikes for is read where it lands, and how long it rests where it was cast.
            var lost = SkillNumbers.Named(text).Distinct().Where(column => column == "cooldown" ? isPassive && !effects.Exists(static effect => effect.Rests)
                : Enum.TryParse(column, ignoreCase: true, out Number number) && !(strikes && number == Number.Param) && !effects.Exists(effect => effect.Reads(number))).ToList();
            // A passive skill without effects does nothing at all, so it is told even if its text
            // names no number. Another one without effects is told only if a number is lost, and
            // then once for all of them.
            if (effects.Count == 0 && (isPassive || lost.Count > 0))
                Tell("Heroes", $"lacks {skill}, {whose}, and the lobby's rules don't say so");
            else
                lost.ForEach(column => Tell(skill.ToString(), $"doesn't read the {column} that {whose} promises, and the lobby's rules don't say so"));
        }

        void CheckNumbers(SkillEffect effect, Skill? skill, string key)
        {
            // The first check that fails ends the chain, so an effect gets one mistake at most.
            // Does and State exclude each other: both set is as wrong as neither. A number counts
            // as missing when the skill reads it as 0, and By is looked at only if the effect has
            // strength. A time may come from the skill's column, from the effect's own Seconds or
            // from both, as long as the sum is above 0.
            if (skill is null)
                Tell(key, "belongs to no skill");
            else if (effect.Does is null == effect.State is null)
                Tell(key, "needs either what it does or a state");
            else if (Array.Find([effect.HasStrength ? effect.By : Number.None, effect.Chance, effect.Every, effect.Uses, effect.Below, effect.Within],
                number => number != Number.None && Read(skill, number) == 0) is not Number.None and var missing)
                Tell(key, $"reads {missing}, which the skill doesn't have");
            else if (effect.NeedsTime && Read(skill, effect.Lasts) + effect.Seconds <= 0)
                Tell(key, $"needs a time for {effect.State}");
        }

        // Within a list, so that "Hard Shell" doesn't stand for "Shell".
        static bool Names(string text, string name) => Regex.IsMatch(text, $"(: |, | and ){Regex.Escape(name)}(,|\\.| and )");

        void Tell(string key, string what) =>
            mistakes.Add(new ContentException($"{key} {what}", source.FullPath(Rows), Array.FindIndex(lines, line => line.Contains($"\"{key}\"")) + 1));
    }
}
