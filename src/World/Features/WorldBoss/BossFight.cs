using ClientCore;

namespace World;

/// <summary>
/// The boss of this day, whom players and neighbours wear down together. He loses just what they report; when he falls, a
/// stronger one follows, and at midnight all begins anew.
/// </summary>
public sealed class BossFight
{
    private readonly World world;

    private BossFight(World world) => this.world = world;

    public BossRules Rules => RulesOf(world)!;

    public int Level => Now.Level;

    public int Life => Now.Life;

    public int MaxLife => Rules.LifeAt(Level, Now.FirstLife);

    public bool IsOpen => Minute >= Rules.Opens && Minute < Rules.Closes;

    /// <summary>The first day of the week that is on.</summary>
    public DateTime Week => world.Clock.Now.Date.AddDays(-((Today.DayNumber - Rules.Begins) % 7));

    /// <summary>The heroes who are worth more this week, and by what share: one camp each week, the weakest of them most.</summary>
    public IEnumerable<(int Hero, float Bonus)> Wanted
    {
        get
        {
            var camp = (Card.CampType)((Today.DayNumber - Rules.Begins) / 7 % (int)Card.CampType.CT_Count);
            return world.Content.Fighters.Where(hero => hero.CampType == camp)
                .Select(hero => (hero.ID, 0.3f - 0.05f * Card.GetCardAptitudeInt(hero.Qualifications))).OrderByDescending(static wanted => wanted.Item2);
        }
    }

    private BossDay Now => world.State.Get<BossDay>();

    private int OpensAt => world.Content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(SystemOnOffManager.ESystemOnOffType.SOFT_HolloksExpulsion);

    private DateOnly Today => world.Clock.Today;

    private int Minute => (int)world.Clock.Now.TimeOfDay.TotalMinutes;

    /// <summary>As he stands at this moment, with all that the neighbours have done until now.</summary>
    public static BossFight Of(World world)
    {
        BossFight fight = new(world);
        fight.CatchUp();
        return fight;
    }

    /// <summary>None in a world without him.</summary>
    public static BossRules? RulesOf(World world) => world.Content.Find<BossRules>("world-boss");

    /// <summary>Lets a day end that is over, whoever is there.</summary>
    public static void EndDays(World world)
    {
        if (RulesOf(world) is not null)
            Of(world);
    }

    /// <summary>Takes what was reported off him.</summary>
    public void Hurt(long damage)
    {
        var now = Now;
        now.Life = (int)Math.Max(0, now.Life - damage);
        if (now.Life == 0)
            (now.Level, now.Life) = (now.Level + 1, Rules.LifeAt(now.Level + 1, now.FirstLife));
    }

    /// <summary>Everybody who has done something today, the best first; beside them their account, if they have one.</summary>
    public List<(HolloksExpulsion.RankInfo Row, string? Account)> Rank(HolloksExpulsion.RankType kind) => Rank(kind, Today, Minute);

    private List<(HolloksExpulsion.RankInfo Row, string? Account)> Rank(HolloksExpulsion.RankType kind, DateOnly day, int until)
    {
        var byScore = kind == HolloksExpulsion.RankType.RT_Score;
        var players = world.Residents.Where(static player => player.Exists).Select(player => (new HolloksExpulsion.RankInfo
        {
            Value = byScore ? player.Seen.Boss.Score : player.Seen.Boss.Damage,
            Name = player.Seen.Player.Name,
            HeadIconID = player.Seen.Player.HeadIconID,
            BattlePoint = player.Seen.Player.BattlePoint,
            VipLevel = player.Seen.Player.VipLevel,
            Level = player.Seen.Player.Level
        }, (string?)player.Account));
        var neighbours = AttacksOf(day).Where(attack => attack.Minute <= until).GroupBy(static attack => attack.Who).Select(attacks => (new HolloksExpulsion.RankInfo
        {
            Value = attacks.Sum(attack => byScore ? attack.Score : (long)attack.Damage),
            Name = attacks.Key.Name,
            HeadIconID = attacks.Key.HeadIcon,
            BattlePoint = attacks.Key.BattlePoint,
            VipLevel = attacks.Key.VipLevel,
            Level = attacks.Key.Level
        }, (string?)null));
        List<(HolloksExpulsion.RankInfo Row, string? Account)> ranking =
            [.. players.Concat(neighbours).Where(static entry => entry.Item1.Value > 0).OrderByDescending(static entry => entry.Item1.Value)];
        foreach (var (place, entry) in ranking.Index())
            entry.Row.Rank = place;
        return ranking;
    }

    private void CatchUp()
    {
        var now = Now;
        if (now.Day != Today)
        {
            if (now.Day != default)
                EndDay(now.Day);
            now = world.State.Put("", new BossDay { Day = Today, Level = 1 });
        }
        if (now.FirstLife == 0)
        {
            now.BestPlayer = world.Residents.Where(static player => player.Exists).Select(static player => player.Seen.Player.Level).Append(OpensAt).Max();
            now.FirstLife = Rules.LifeFor(AttacksOf(Today).Sum(static attack => (double)attack.Damage));
            now.Life = MaxLife;
        }
        foreach (var attack in AttacksOf(Today).Where(attack => attack.Minute > now.Minute && attack.Minute <= Minute).OrderBy(static attack => attack.Minute))
            Hurt(attack.Damage);
        now.Minute = Minute;
    }

    /// <summary>Tells players which places they have won, sends what they have not claimed, and lets them begin anew.</summary>
    private void EndDay(DateOnly day)
    {
        Honour("contribution", HolloksExpulsion.RankType.RT_Score, Rules.ScorePlaces);
        Honour("damage", HolloksExpulsion.RankType.RT_BossDamage, Rules.DamagePlaces);
        foreach (var player in world.Residents.Where(static player => player.Seen.Boss is not { Attempts: 0, Bought: 0 }))
        {
            if (player.Feature<WorldBoss>().Unclaimed(Now.Level) is { Count: > 0 } left)
                player.Feature<Letters>().Deliver("The Hollok is driven back", EventBoard.Unclaimed, Reward.Sum(left.SelectMany(static prize => prize.Rewards)));
            player.State.Boss = new BossDeeds { SecretUntil = player.State.Boss.SecretUntil };
        }

        void Honour(string by, HolloksExpulsion.RankType kind, List<List<Reward>> prizes)
        {
            foreach (var (row, account) in Rank(kind, day, int.MaxValue).Take(prizes.Count))
            {
                if (account is not null)
                    world.ResidentOf(account).Feature<Letters>().Deliver(
                        "The Hollok is driven back", $"Of all who stood on the mole, you came in at place {row.Rank + 1} by {by}. This is for you.", prizes[row.Rank]);
            }
        }
    }

    /// <summary>What the neighbours do on a day: some come often, some never. The better they answer him, the more they do.</summary>
    private IEnumerable<(int Minute, Neighbour Who, int Damage, int Score)> AttacksOf(DateOnly day)
    {
        Random random = new(day.DayNumber);
        var (least, most) = (OpensAt, Now.BestPlayer + Rules.Ahead);
        foreach (var neighbour in world.Neighbours.All)
        {
            for (var attempts = random.Next(Rules.Attempts + 1); attempts > 0; attempts--)
            {
                var luck = 0.7 + random.NextDouble();
                var minute = random.Next(Rules.Opens, Rules.Closes);
                if (neighbour.Level >= least && neighbour.Level <= most)
                    yield return (minute, neighbour, (int)(luck * Rules.DamageOf(neighbour.Team)), (int)(luck * Rules.ScoreAt(1 + Rules.Falls * minute / Rules.Closes)));
            }
        }
    }
}
