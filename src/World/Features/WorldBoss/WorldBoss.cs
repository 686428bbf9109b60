/*
 * Handles what one player does against the boss that all share: attacking, sweeping, buying
 * attempts, claiming rewards and reading the rankings. The boss's level and life live in
 * BossFight, the player's own record in BossDeeds, and a finished attack or a sweep changes both.
 * Reading Fight or Deeds first brings the world up to date, which at a new day pays out the old
 * one and replaces the player's record. BossStages uses the same attempts and score through
 * TakeAttempt and Contribute.
 */
using ClientCore;

namespace World;

/// <summary>A player's part in the fight against the boss of all: attempts, attacks, and what they bring.</summary>
public sealed class WorldBoss(Resident player) : Feature(player)
{
    /// <summary>
    /// Rows of a ranking that are sent; the player's own place is sought in all of them.
    /// </summary>
    private const int Shown = 50;
    /// <summary>
    /// The size limit given to FindTeam for an attack on the boss.
    /// </summary>
    private const int MostHeroes = 6;

    /// <summary>
    /// Given and bought attempts are held by the player like a currency, outside BossDeeds, so the
    /// reset at the end of a day leaves them alone.
    /// </summary>
    private static readonly NReward Attempt = new(AttributeType.AT_HolloksExpulsionChallengeNum, 1);

    /// <summary>
    /// Each read catches up with the clock and with the neighbours' attacks, so the boss may lose
    /// life or rise a level between two reads.
    /// </summary>
    private BossFight Fight => BossFight.Of(World);

    /// <summary>
    /// Needs a world whose content has a boss.
    /// </summary>
    private BossRules Rules => BossFight.RulesOf(World)!;

    /// <summary>Those of today: whoever asks for them ends a day that is over.</summary>
    public BossDeeds Deeds
    {
        get
        {
            // Must run before State.Boss is read, because ending a day puts a new object there. A
            // record fetched earlier would then be the old day's, and changes to it would be lost.
            BossFight.EndDays(World);
            return State.Boss;
        }
    }

    /// <summary>
    /// With 3 a day, 2 of them used and 2 held as currency, 3 are left.
    /// </summary>
    public int AttemptsLeft => Math.Max(0, Rules.Attempts - Deeds.Attempts) + Player.Has(Attempt);

    /// <summary>
    /// An unset time lies in the past, so the secret dungeon is closed by default.
    /// </summary>
    public bool IsSecretOpen => Deeds.SecretUntil > World.Clock.Now;

    /// <summary>Goals that were reached and bosses who have fallen have something for the player.</summary>
    public WhatCanDoType CanDo => IsKnown && Player.Seen.Boss is not { Score: 0, Damage: 0 } && Unclaimed(Fight.Level).Count > 0 ? WhatCanDoType.WCDT_WorldBossReward : 0;

    /// <summary>
    /// Whether the player has unlocked this part of the game; the boss's hours are a separate
    /// question.
    /// </summary>
    private bool IsKnown => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_HolloksExpulsion);

    /// <summary>What the day has earned and the player has not taken yet.</summary>
    /// <param name="level">How far the bosses of that day have come.</param>
    internal List<Prize> Unclaimed(int level) =>
    [
        .. Rules.Goals.Where(goal => State.Boss.Score >= goal.At && !State.Boss.Goals.Contains(goal.At)),
        .. Rules.Kills.Where(kill => StateOf(kill, level) == KillState.Claimable)
    ];

    /// <summary>Whether one of the dungeons around the boss is open: the first one always, and each after a victory in the one before.</summary>
    public bool IsOpen(int stage) => IsKnown && (stage == Rules.Secret ? IsSecretOpen
        : Rules.Stages.IndexOf(stage) is var place and >= 0 && (place == 0 || Deeds.Won.Contains(Rules.Stages[place - 1])));

    /// <summary>Takes one of the attempts, those of the day before those that were given or bought.</summary>
    public void TakeAttempt()
    {
        Player.Count(Deed.BossFights);
        // The daily ones go first, since they lapse at midnight while the others stay. Callers see
        // to it that an attempt is left, as the answer of Spend is not looked at.
        if (Deeds.Attempts < Rules.Attempts)
            Deeds.Attempts++;
        else
            Player.Spend(Attempt);
    }

    /// <summary>Adds to the player's contribution what something was worth, more with heroes who are wanted this week.</summary>
    public int Contribute(double worth, IEnumerable<Card> team)
    {
        // Built once per call, for the wanted heroes change with the week.
        var wanted = Fight.Wanted.ToDictionary(static hero => hero.Hero, static hero => hero.Bonus);
        // The shares add up before they are applied: a worth of 1000 with two heroes at 0.25 each
        // gives 1500. Other heroes add 0, and fractions are cut off.
        var score = (int)(worth * (1 + team.Sum(hero => wanted.GetValueOrDefault(hero.ID))));
        Deeds.Score += score;
        return score;
    }

    private S2C_GetHolloksExpulsionInfo GetInfo(C2S_GetHolloksExpulsionInfo request)
    {
        // Held in a variable so that the whole reply speaks of the same fight.
        var fight = Fight;
        var deeds = Deeds;
        // The week ends a minute before the next begins, at 23:59 of its seventh day. The attempts
        // are capped at 255, while the real number may be higher.
        HolloksExpulsion.Info info = new()
        {
            Valid = IsKnown,
            BossOpened = fight.IsOpen,
            BossCardID = Rules.Boss,
            BossBeginTime = Rules.Opens,
            BossEndTime = Rules.Closes,
            BeginTime = World.Clock.Tell(fight.Week),
            EndTime = World.Clock.Tell(fight.Week.AddDays(7).AddMinutes(-1)),
            CurChallengeNum = Math.Min(byte.MaxValue, AttemptsLeft),
            MaxChallengeNum = Rules.Attempts,
            SelfDamageNumber = deeds.Damage,
            SelfCreditNumber = deeds.Score,
            FinishedDungeons = deeds.Won
        };
        // The last attack is shown only while the boss has the level it was made at, the same
        // condition Sweep sets for repeating it.
        if (deeds.LastLevel == fight.Level)
            (info.LastBossDamage, info.LastBossScore) = (deeds.LastDamage, deeds.LastScore);
        // Asked first so that the time left is not negative.
        if (IsSecretOpen)
            (info.AwardDungeonID, info.AwardDungeonLeftTime) = (Rules.Secret, (int)(deeds.SecretUntil - World.Clock.Now).TotalSeconds);
        foreach (var (hero, bonus) in fight.Wanted)
            info.RecommendCards[hero] = bonus;
        foreach (var stage in Rules.Stages)
            info.Dungeons[stage] = IsOpen(stage);
        return new S2C_GetHolloksExpulsionInfo { Info = info };
    }

    /// <summary>
    /// The boss counts as open only if the hour is right and the player has unlocked him. BaseScore
    /// is the worth of an attack before the team's strength and the wanted heroes are weighed in
    /// Finish.
    /// </summary>
    private S2C_GetHolloksExpulsionBossInfo GetBoss(C2S_GetHolloksExpulsionBossInfo request)
    {
        var fight = Fight;
        return new S2C_GetHolloksExpulsionBossInfo
        {
            BossInfo =
            {
                Opened = IsKnown && fight.IsOpen,
                BeginMinute = Rules.Opens,
                EndMinute = Rules.Closes,
                BossID = Rules.Fight,
                CardID = Rules.Boss,
                Level = fight.Level,
                CurLife = fight.Life,
                MaxLife = fight.MaxLife,
                BaseScore = Rules.ScoreAt(fight.Level)
            }
        };
    }

    private S2C_StartHolloksExpulsionBattle Start(C2S_StartHolloksExpulsionBattle request)
    {
        var fight = Fight;
        var team = Player.FindTeam(request.CardIndex, MostHeroes);
        // The first reason that applies is reported. No attempt is taken here; that happens in
        // Finish, so a battle that is never reported costs none.
        S2C_StartHolloksExpulsionBattle reply = new()
        {
            Result = !IsKnown || !fight.IsOpen ? Dungeon.StartResult.SR_NotOpen
                : AttemptsLeft == 0 ? Dungeon.StartResult.SR_NoEnoughChallgenNum
                : team.Count == 0 ? Dungeon.StartResult.SR_MemberError
                : Dungeon.StartResult.SR_Ok,
            BossID = Rules.Boss,
            BossLevel = fight.Level,
            DungeonID = Rules.Fight
        };
        // A refused player gets no battle data, and no battle is begun.
        if (reply.Result != Dungeon.StartResult.SR_Ok)
            return reply;

        var dungeon = DungeonSet.Instance.getDungeon(Rules.Fight);
        reply.TimeLimitation = dungeon.TimeLimitation;
        // The name "boss" must match the one Finish gives to Settle.
        reply.BattleData = Player.Feature<Battles>().Begin("boss", dungeon, team, State.Player.Level);
        // He is a match for whoever comes; only his life is the same for all.
        var boss = reply.BattleData.Monsters[Rules.Boss];
        (boss.Level, boss.Life, boss.CurLife) = (fight.Level, fight.MaxLife, fight.Life);
        return reply;
    }

    /// <summary>
    /// When Settle yields null, the player gets a reply with nothing but the battle's ID. The
    /// opening hours are not asked again, so a fight begun in time may end after closing.
    /// </summary>
    private Reply Finish(C2S_FinishHolloksExpulsionBattle request) => Player.Feature<Battles>().Settle("boss", request.BattleUUID, battle =>
    {
        // Asked again because the last attempt may have gone to a sweep or a dungeon since the
        // battle began.
        if (AttemptsLeft == 0)
            return new S2C_FinishHolloksExpulsionBattle { BattleUUID = request.BattleUUID };

        var fight = Fight;
        var team = State.HeroesAt(battle.Team);
        // A report counts for one full life at most. It may exceed what the boss has left; Hurt
        // then stops at 0, and the surplus does not reach his successor.
        var damage = Math.Clamp(request.TotalDamage, 0, fight.MaxLife);
        // The last attack is remembered for Sweep and GetInfo, with the level the boss had before
        // this blow.
        var deeds = Deeds;
        (deeds.LastDamage, deeds.LastLevel, deeds.LastTeam) = (damage, fight.Level, battle.Team);
        // The base score is scaled by how the damage compares with what the team should do,
        // between a quarter and four times. With a base of 100 and 2000 expected, 4000 damage
        // gives 200, 100 gives 25 and 20000 gives 400, before wanted heroes. No damage gives 0
        // instead of the quarter.
        deeds.LastScore = damage == 0 ? 0 : Contribute(Rules.ScoreAt(fight.Level) * Math.Clamp(damage / Rules.DamageOf(team), 0.25, 4), team);
        deeds.Damage += damage;
        // An attack without damage uses up an attempt too.
        TakeAttempt();
        // Comes after the level has been read, since a deadly blow raises it at once.
        fight.Hurt(damage);
        return new S2C_FinishHolloksExpulsionBattle
        {
            Ok = true, Win = request.Win, BattleUUID = request.BattleUUID, ChangedScore = deeds.LastScore, CurScore = deeds.Score
        };
    }) ?? new S2C_FinishHolloksExpulsionBattle { BattleUUID = request.BattleUUID };

    /// <summary>The last attack once more, without a fight.</summary>
    private S2C_HolloksExpulsionRaidsBoss Sweep(C2S_HolloksExpulsionRaidsBoss request)
    {
        var fight = Fight;
        var deeds = Deeds;
        // Repeating needs an attack from today that did damage, on a boss of the level he has now.
        // Once he falls, the player must fight the next one before sweeping again.
        S2C_HolloksExpulsionRaidsBoss reply = new()
        {
            Result = !fight.IsOpen ? SysError.E_NotOpen
                : deeds.LastDamage == 0 || deeds.LastLevel != fight.Level ? SysError.E_Cannot
                : !Player.HasPrivilege(SystemOnOffManager.EVipPrivilege.VIP_HolloksExpulsionRaid) ? SysError.E_Unknown
                : AttemptsLeft == 0 ? SysError.E_NoEnoughChallengeNum
                : SysError.E_Ok,
            CurScore = deeds.Score
        };
        if (reply.Result != SysError.E_Ok)
            return reply;
        TakeAttempt();
        deeds.Damage += deeds.LastDamage;
        // Added directly, because LastScore already holds the share for wanted heroes and
        // Contribute would apply it twice.
        deeds.Score += deeds.LastScore;
        // This can fell the boss, and then the next sweep is refused.
        fight.Hurt(deeds.LastDamage);
        (reply.TotalDamage, reply.Score, reply.CurScore) = (deeds.LastDamage, deeds.LastScore, deeds.Score);
        reply.Cards = State.HeroesAt(deeds.LastTeam);
        return reply;
    }

    private S2C_GetHolloksExpulsionChallengePrice GetPrice(C2S_GetHolloksExpulsionChallengePrice request) => new() { Price = Price };

    private S2C_BuyHolloksExpulsionChallengeNum BuyAttempt(C2S_BuyHolloksExpulsionChallengeNum request)
    {
        // Spend stands last because it takes the gems: a player at the limit pays nothing.
        var result = Deeds.Bought >= Player.TriesToBuy ? SysError.E_NoEnoughNum
            : !Player.Spend(AttributeType.AT_Gems, Price) ? SysError.E_NoEnoughGems
            : SysError.E_Ok;
        if (result == SysError.E_Ok)
        {
            // Raised only after paying, as Price depends on it.
            Deeds.Bought++;
            Player.Grant(Attempt);
        }
        return new S2C_BuyHolloksExpulsionChallengeNum { Result = result };
    }

    /// <summary>
    /// The price climbs with each purchase of the day and stays at the last entry. With 10, 20 and
    /// 40, the third purchase and later ones cost 40. The list must not be empty.
    /// </summary>
    private int Price => Rules.Prices[Math.Min(Deeds.Bought, Rules.Prices.Count - 1)];

    private S2C_GetHolloksExpulsionScoreRewardsInfo GetGoals(C2S_GetHolloksExpulsionScoreRewardsInfo request)
    {
        S2C_GetHolloksExpulsionScoreRewardsInfo reply = new() { SelfScore = Deeds.Score };
        // The score a goal asks for is its key, so no two goals may share one.
        foreach (var goal in Rules.Goals)
            (reply.RewardsGot[goal.At], reply.Rewards[goal.At]) = (Deeds.Goals.Contains(goal.At), goal.Rewards);
        return reply;
    }

    private S2C_ObtainHolloksExpulsionScoreRewards ClaimGoal(C2S_ObtainHolloksExpulsionScoreRewards request)
    {
        var goal = Rules.Goals.Find(goal => goal.At == request.Score);
        // Add both tests and marks the goal, and returns false if it was claimed before. It must
        // come after the score test, or a goal not yet reached would be marked as taken.
        var result = goal is null ? SysError.E_Unknown
            : Deeds.Score < goal.At ? SysError.E_NoEnoughScore
            : Deeds.Goals.Add(goal.At) ? SysError.E_Ok : SysError.E_Cannot;
        return new S2C_ObtainHolloksExpulsionScoreRewards { Result = result, Rewards = result == SysError.E_Ok ? Player.Grant(goal!.Rewards) : [] };
    }

    private S2C_GetHolloksExpulsionBossKilledRewardsInfo GetKills(C2S_GetHolloksExpulsionBossKilledRewardsInfo request)
    {
        // Reading Fight first also ends a day that is over, which matters because StateOf reads
        // State.Boss directly.
        var level = Fight.Level;
        S2C_GetHolloksExpulsionBossKilledRewardsInfo reply = new();
        foreach (var kill in Rules.Kills)
            (reply.RewardsGot[kill.At], reply.Rewards[kill.At]) = ((int)StateOf(kill, level), kill.Rewards);
        return reply;
    }

    private S2C_ObtainHolloksExpulsionBossKilledRewards ClaimKill(C2S_ObtainHolloksExpulsionBossKilledRewards request)
    {
        // Read before StateOf for the same reason as in GetKills.
        var level = Fight.Level;
        var kill = Rules.Kills.Find(kill => kill.At == request.Level);
        var result = kill is null || StateOf(kill, level) != KillState.Claimable ? SysError.E_Cannot : SysError.E_Ok;
        // Marked before the reward is granted, so that a second request finds it claimed.
        if (result == SysError.E_Ok)
            Deeds.Kills.Add(kill!.At);
        return new S2C_ObtainHolloksExpulsionBossKilledRewards { Result = result, Rewards = result == SysError.E_Ok ? Player.Grant(kill!.Rewards) : [] };
    }

    private S2C_GetHolloksExpulsionRankingInfo GetRanking(C2S_GetHolloksExpulsionRankingInfo request)
    {
        // The place counts from 0 and is -1 for a player without any value today, whom Rank leaves
        // out. Neighbours have no account and so are not mistaken for the player.
        var ranking = Fight.Rank(request.RankType);
        return new S2C_GetHolloksExpulsionRankingInfo
        {
            RankType = request.RankType,
            SelfRank = ranking.FindIndex(entry => entry.Account == Player.Account),
            SelfValue = request.RankType == HolloksExpulsion.RankType.RT_Score ? Deeds.Score : Deeds.Damage,
            Ranks = [.. ranking.Take(Shown).Select(static entry => entry.Row)]
        };
    }

    /// <summary>
    /// Any kind other than the score gets the prizes for damage.
    /// </summary>
    private S2C_GetHolloksExpulsionRankingRewardsInfo GetPrizes(C2S_GetHolloksExpulsionRankingRewardsInfo request) => new()
    {
        RankType = request.RankType,
        Rewards = request.RankType == HolloksExpulsion.RankType.RT_Score ? Rules.ScorePlaces : Rules.DamagePlaces
    };

    /// <summary>
    /// GetKills sends these as plain numbers, so changing them changes what the client is told.
    /// </summary>
    private enum KillState
    {
        Claimed = 0,
        /// <summary>
        /// Also stands for a boss who has fallen without this player having hurt any today.
        /// </summary>
        Alive = 1,
        /// <summary>
        /// The level must be past the one asked for: a prize at 3 needs a boss of level 4, for only
        /// then has the third fallen.
        /// </summary>
        Claimable = 2
    }

    /// <summary>Only who has hurt him today has a share in his fall.</summary>
    private KillState StateOf(Prize kill, int level) =>
        State.Boss.Kills.Contains(kill.At) ? KillState.Claimed
        : level > kill.At && State.Boss.Damage > 0 ? KillState.Claimable : KillState.Alive;
}
