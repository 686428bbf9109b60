using ClientCore;

namespace World;

/// <summary>Puts together what the client needs to run a battle against the environment.</summary>
public static class BattleSetup
{
    private const int Camps = 5;
    private const int Advantage = 2_000;
    private const int SupportShare = 10;

    /// <param name="uuid">Names the battle when it is finished.</param>
    /// <param name="dungeon">Its row in the dungeon table.</param>
    /// <param name="script">What happens in it.</param>
    /// <param name="team">The player's heroes.</param>
    /// <param name="level">The monsters' level; none for that of the script.</param>
    public static BattleData Make(string uuid, Dungeon dungeon, DungeonScript script, IEnumerable<Card> team, int? level = null)
    {
        BattleData battle = new()
        {
            UUID = uuid,
            DungeonType = dungeon.DungeonType,
            GameType = dungeon.DungeonGameType,
            MapID = int.Parse(dungeon.SceneUrl),
            DungeonID = dungeon.ID,
            GroupID = dungeon.GroupID,
            Team = [.. team],
            Actions = script.Script
        };
        foreach (var id in script.Units)
            battle.Monsters[id] = HeroBook.Make(id, CountsHits(dungeon, id) ? 1 : level ?? script.Level);
        AddSkills(battle.Skills, battle.Team.Concat(battle.Monsters.Values));
        AddCamps(battle.CampDamageAmplify, battle.CampDamageResist);
        return battle;
    }

    /// <summary>The same for a fight against a team that somebody has left behind.</summary>
    /// <param name="attackers">The player's heroes, the first of whom leads.</param>
    /// <param name="endurance">How many times their usual life all of them have.</param>
    public static PVPBattleData MakeDuel(string uuid, IEnumerable<Card> attackers, IEnumerable<Card> defenders, int endurance = 1)
    {
        PVPBattleData battle = new() { UUID = uuid, Attackers = [.. attackers], Defenders = [.. defenders] };
        AddSkills(battle.Skills, battle.Attackers.Concat(battle.Defenders));
        AddCamps(battle.CampDamageAmplify, battle.CampDamageResist);
        if (endurance == 1)
            return battle;

        battle = Copy(battle);
        foreach (var hero in battle.Attackers.Concat(battle.Defenders))
            hero.CurLife = hero.Life *= endurance;
        return battle;
    }

    /// <summary>The same against defenders who go easy on a beginner.</summary>
    /// <param name="percent">What they use of their life and their strength.</param>
    public static PVPBattleData Spare(PVPBattleData battle, int percent)
    {
        battle = Copy(battle);
        foreach (var hero in battle.Defenders)
        {
            hero.CurLife = hero.Life = hero.Life * percent / 100;
            hero.Attack = hero.Attack * percent / 100;
        }
        return battle;
    }

    /// <summary>Heroes with what others add who stay at home: each of these a tenth of his strength to every one of them. They themselves don't change.</summary>
    public static List<Card> Support(List<Card> fighters, IReadOnlyCollection<Card> supporters)
    {
        return supporters.Count == 0 ? fighters : fighters.ConvertAll(hero =>
        {
            hero = Copy(hero);
            hero.Life += Share(static other => other.Life);
            hero.CurLife += Share(static other => other.Life);
            hero.Attack += Share(static other => other.Attack);
            hero.PhysicsDefense += Share(static other => other.PhysicsDefense);
            hero.MagicDefense += Share(static other => other.MagicDefense);
            hero.BattlePoint += Share(static other => other.BattlePoint);
            return hero;
        });

        // Rounded as the page before the battle rounds it.
        int Share(Func<Card, int> value) => supporters.Sum(value) is > 0 and var sum ? Math.Max(1, sum / SupportShare) : 0;
    }

    /// <summary>The same with copies of all who fight, for changes that their owners must not see.</summary>
    public static T Copy<T>(T battle) where T : IRecord, new()
    {
        Wire w = new();
        battle.Sync(w);
        T copy = new();
        copy.Sync(new Wire(w.Written.ToArray()));
        return copy;
    }

    /// <summary>The same in rounds, each between two teams of their own.</summary>
    public static SummitArena.BattleData MakeMatch(string uuid, IEnumerable<List<Card>> attackers, List<List<Card>> defenders)
    {
        SummitArena.BattleData battle = new()
        {
            UUID = uuid,
            TeamPairs = [.. attackers.Select((team, round) => new SummitArena.BattleTeamPair { Attacker = team, Defender = defenders.ElementAtOrDefault(round) ?? [] })]
        };
        AddSkills(battle.Skills, battle.TeamPairs.SelectMany(static pair => pair.Attacker.Concat(pair.Defender)));
        AddCamps(battle.CampDamageAmplify, battle.CampDamageResist);
        return battle;
    }

    /// <summary>Towers and footmen of lanes lose one life with every hit and take a share of others' lives, whatever anybody's level.</summary>
    private static bool CountsHits(Dungeon dungeon, int unit) =>
        dungeon.DungeonGameType is Dungeon.GameType.GT_Tower or Dungeon.GameType.GT_TwoTowers && !CardTemplateSet.Instance.getCardTemplate(unit).IsHero;

    /// <summary>A unit can only cast what the set-up lists.</summary>
    public static void AddSkills(IDictionary<int, Skill> skills, IEnumerable<Card> units)
    {
        foreach (var id in units.SelectMany(unit => unit.Skills.Concat(unit.ExtraSkills)))
        {
            if (!skills.ContainsKey(id) && HeroBook.SkillOf(id) is { } skill)
                skills.Add(id, skill);
        }
    }

    /// <summary>How much harder a camp hits another one.</summary>
    public static float CampFactor(Card.CampType attacker, Card.CampType target) =>
        attacker != Card.CampType.CT_Unknown && ((int)attacker + 1) % Camps == (int)target ? 1 + Advantage / 10_000f : 1;

    /// <summary>Each camp hurts the next one more, in a ring. The key is attacker × 65,536 + target.</summary>
    public static void AddCamps(IDictionary<int, int> amplify, IDictionary<int, int> resist)
    {
        for (var camp = 0; camp < Camps; camp++)
        {
            var key = camp * 65_536 + (camp + 1) % Camps;
            amplify[key] = Advantage;
            resist[key] = 0;
        }
    }
}
