/*
 * Runs a player's fights in the dungeon of his guild. Lair holds what the guild shares: the
 * current group, the life left to each boss, the members' deeds and the opened chests. Start sets
 * up a battle and notes it in the player's deeds, Hurt takes each blow off the shared boss, and
 * Finish or Leave closes the battle. Hurt and Finish compare the request with those deeds, so
 * blows and rewards count only for the battle that is noted there. The rankings and chests read
 * the same Lair.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World;

/// <summary>A player's part in the dungeon of the guild: the fights there, their fame, and the chests of a cleared group.</summary>
public sealed class GuildLair(Resident player) : Feature(player)
{
    /// <summary>
    /// The largest team that may enter.
    /// </summary>
    private const int MostHeroes = 3;
    /// <summary>
    /// The most entries in a ranking, not counting the player's own at the top.
    /// </summary>
    private const int Shown = 50;
    /// <summary>
    /// Shares are in ten-thousandths: 10,000 leaves a value as it is, 12,000 makes it 120 percent.
    /// </summary>
    private const int Whole = 10_000;

    /// <summary>The guild whose boss the player has fought last.</summary>
    private string host = "";

    private string Me => State.Player.UUID;

    /// <summary>
    /// Looked up on each use, so it becomes null as soon as the player is out of the guild, even in
    /// the middle of a fight.
    /// </summary>
    private Guild? Guild => World.Guilds.Of(Me);

    /// <summary>
    /// The attempts and chests are this player's, the rest is the guild's. The cast to float comes
    /// before the division, which would otherwise cut every share below one to zero.
    /// </summary>
    private S2C_GetGuildDungeons Describe(Lair lair) => new()
    {
        Result = Result.R_Ok,
        GroupID = lair.Life.Group,
        GroupImage = lair.Group.Icon,
        GroupName = lair.Group.Name,
        ChallengeNum = lair.AttemptsOf(Me),
        HasReward = lair.ChestsOf(Me) > 0,
        Dungeons =
        [
            .. lair.Group.Stages.Select(stage => new GuildDungeon.GuildDungeonPreviewInfo
            {
                DungeonID = stage.ID, BossHPRedio = (float)lair.LifeOf(stage) / stage.Life, IsKilled = lair.LifeOf(stage) == 0
            })
        ]
    };

    private S2C_GetGuildDungeons Get(C2S_GetGuildDungeons request) =>
        Guild is { } guild ? Describe(Lair.Of(World, guild)) : new S2C_GetGuildDungeons { Result = Result.R_UserHaveNotGuild };

    private S2C_GetGuildDungeonGroups Get(C2S_GetGuildDungeonGroups request)
    {
        if (Guild is not { } guild)
            return new S2C_GetGuildDungeonGroups { Result = Result.R_UserHaveNotGuild };
        var lair = Lair.Of(World, guild);
        // Groups are numbered by their place in the rules, from 1. CurGroupID is the group being
        // fought, CurChoseGroupID the one chosen to follow.
        return new S2C_GetGuildDungeonGroups
        {
            Result = Result.R_Ok,
            CurGroupID = lair.Life.Group,
            CurChoseGroupID = lair.Life.Next,
            HighestChoseGroupID = lair.Highest,
            Groups = [.. lair.Rules.Groups.Select(static (group, index) => new GuildDungeon.GuildDungeonGroup { GroupID = index + 1, GroupName = group.Name, Icon = group.Icon })]
        };
    }

    private S2C_ChooseGuildGroup Choose(C2S_ChooseGuildGroup request)
    {
        S2C_ChooseGuildGroup reply = new() { NewChoseGroupID = request.NewChoseGroupID };
        if (Guild is not { } guild)
        {
            reply.Result = Result.R_UserHaveNotGuild;
            return reply;
        }

        var lair = Lair.Of(World, guild);
        // With eight groups and a Highest of 3, group 3 is accepted, 4 gets R_PreGroupNotPass and
        // 9 gets R_GuildDungeonInvalid.
        reply.Result = !guild.Allows(Me, GuildPriviType.GPT_Dungeon) ? Result.R_NoPrivilege
            : request.NewChoseGroupID < 1 || request.NewChoseGroupID > lair.Rules.Groups.Count ? Result.R_GuildDungeonInvalid
            : request.NewChoseGroupID > lair.Highest ? Result.R_PreGroupNotPass
            : Result.R_Ok;
        // Only the choice for later changes; the group being fought stays as it is.
        if (reply.Result == Result.R_Ok)
            lair.Life.Next = request.NewChoseGroupID;
        return reply;
    }

    private S2C_GetGuildDungeonInfo Get(C2S_GetGuildDungeonInfo request)
    {
        S2C_GetGuildDungeonInfo reply = new() { Dungeon = { DungeonID = request.DungeonID } };
        if (Guild is not { } guild)
            return reply;
        var lair = Lair.Of(World, guild);
        reply.Dungeon.ChallengeNum = lair.AttemptsOf(Me);
        reply.Dungeon.AttributionUp = lair.Rules.Bonus;
        // A stage that isn't in the current group has no favoured heroes to show.
        reply.Dungeon.MVPCardIDs = lair.Find(request.DungeonID)?.Heroes ?? [];
        // Without a script the conditions and the boss are left as the reply was created. The
        // first unit of a script is taken for the boss, as in Start.
        if (World.Content.Find<DungeonScript>($"dungeons/{request.DungeonID}") is { } script)
            (reply.Dungeon.PassCondition, reply.Dungeon.Bosses) = (script.Stars, [script.Units.First()]);
        return reply;
    }

    private S2C_StartGuildDungeon Start(C2S_StartGuildDungeon request)
    {
        // Starts out with the answer for a player without a guild, which the next check can return
        // as it is.
        S2C_StartGuildDungeon reply = new() { Result = Result.R_UserHaveNotGuild, DungeonID = request.DungeonID };
        if (Guild is not { } guild)
            return reply;
        var lair = Lair.Of(World, guild);
        var team = Player.FindTeam(request.Members, MostHeroes);
        var stage = lair.Find(request.DungeonID);
        // A dead boss is reported before missing attempts, and a bad team last. Nothing has been
        // changed up to here, so a refusal leaves no trace.
        reply.Result = stage is null ? Result.R_GuildDungeonInvalid
            : lair.LifeOf(stage) == 0 ? Result.R_BossKilled
            : lair.AttemptsOf(Me) == 0 ? Result.R_NoChallengeTimes
            : team.Count == 0 ? Result.R_MemberError
            : Result.R_Ok;
        if (reply.Result != Result.R_Ok)
            return reply;

        var dungeon = DungeonSet.Instance.getDungeon(stage!.ID);
        var script = World.Content.Get<DungeonScript>($"dungeons/{stage.ID}");
        // The battle is changed below for this dungeon, so that is done on what Copy returns.
        var battle = BattleSetup.Copy(Player.Feature<Battles>().Begin("lair", dungeon, Player.Supported(team)));
        // Only the heroes that the stage names are strengthened. A Bonus of 2,000 gives them a
        // share of 12,000, or 120 percent.
        foreach (var hero in battle.Team.Where(hero => stage.Heroes.Contains(hero.ID)))
            Strengthen(hero, Whole + lair.Rules.Bonus);
        // The boss enters with what the guild has left him, measured against his full life. His
        // recovery is zero, so that he doesn't regain in battle what the Lair counts as lost.
        var boss = battle.Monsters[script.Units.First()];
        (boss.Life, boss.CurLife, boss.LifeRecovery, boss.DamageResist) = (stage.Life, lair.LifeOf(stage), 0, lair.Rules.Resistance);
        (reply.TimeLimitation, reply.Conditions, reply.BattleData) = (dungeon.TimeLimitation, script.Stars, battle);

        // Remembered so that Hurt can still show the boss of this guild if the player loses his
        // membership during the fight.
        host = guild.UUID;
        // Ties the player's deeds to this battle and stage, and starts the damage afresh. Starting
        // another battle replaces the entry, after which Finish rejects the earlier one.
        var deeds = lair.DeedsOf(Me);
        (deeds.Battle, deeds.Dungeon, deeds.Damage) = (battle.UUID, stage.ID, 0);
        return reply;
    }

    /// <summary>Every blow is told at once, and answered with what all of them have left of the boss.</summary>
    private S2C_SyncBossLife Hurt(C2S_SyncBossLife request)
    {
        // Whoever has been thrown out meanwhile still sees the boss, but can't hurt him any more.
        if ((Guild ?? World.Guilds.Find(host)) is not { } guild)
            return new S2C_SyncBossLife();
        var lair = Lair.Of(World, guild);
        if (lair.Find(request.DungeonID) is not { } stage)
        {
            // Whoever was on his way there, or cut off, hasn't heard it, and would take the empty answer for a victory.
            Player.Push(new S2C_NotifyDungeonReset());
            return new S2C_SyncBossLife();
        }

        // Kept from before the blow, to tell below whether this one killed the boss or moved his
        // bar.
        var before = lair.LifeOf(stage);
        // A blow counts only from a member with a battle open on this very stage. In other cases
        // the reply still tells how much life is left.
        if (guild.MemberOf(Me) is not null && lair.DeedsOf(Me) is { Battle: not "" } deeds && deeds.Dungeon == stage.ID)
            lair.Hurt(stage, Me, request.KillHP);
        var left = lair.LifeOf(stage);
        // Only the step from some life to none is announced, so blows that arrive after his death
        // don't announce it again.
        if (left == 0 && before > 0)
        {
            foreach (var fighter in World.Guilds.PlayersIn(guild))
                fighter.Push(new S2C_NotifyBossDied { DungeonID = stage.ID });
        }

        // Those who look at the map see him grow weaker, but need not hear of every scratch.
        if (100L * left / stage.Life != 100L * before / stage.Life)
        {
            // Sent only when the whole percentage changes. Of 1,000 life, going from 504 to 501
            // stays at 50 and is silent, while 501 to 499 drops to 49 and is told.
            foreach (var member in World.Guilds.PlayersIn(guild))
                member.Push(member.Feature<GuildLair>().Describe(lair));
        }

        return new S2C_SyncBossLife { Stat = left > 0 ? GuildDungeon.BossStatus.BS_Live : GuildDungeon.BossStatus.BS_Died, BossHP = left };
    }

    /// <summary>
    /// Settle hands over the battle for this UUID; when it yields null instead of a reply, the
    /// answer is R_GuildDungeonInvalid.
    /// </summary>
    private Reply Finish(C2S_FinishGuildDungeon request) => Player.Feature<Battles>().Settle("lair", request.BattleUUID, battle =>
    {
        if (Guild is not { } guild)
            return new S2C_FinishGuildDungeon { Result = Result.R_UserHaveNotGuild };
        var lair = Lair.Of(World, guild);
        var deeds = lair.DeedsOf(Me);
        // Fails if the player has left this battle, finished it or begun another, or if its stage
        // is no longer part of the guild's current group.
        if (deeds.Battle != battle.UUID || lair.Find(battle.DungeonID) is not { } stage)
            return new S2C_FinishGuildDungeon { Result = Result.R_PassGuildDungeonTimeOut };
        // Closes the battle: it can't be settled a second time, and Hurt takes no more blows for
        // it.
        deeds.Battle = "";
        Player.Count(Deed.LairFights);
        GuildDungeon.GuildDungeonSettlement settlement = new()
        {
            TotalKilledHP = deeds.Damage,
            BossHurtRatio = (float)deeds.Damage / stage.Life,
            BossHPRatio = (float)lair.LifeOf(stage) / stage.Life,
            CardSimpleInfo = [.. Player.FindTeam(battle.Team, MostHeroes).Select(Card.MetaData.Of)]
        };
        // A fight without damage is still settled with R_Ok, but earns nothing.
        if (deeds.Damage > 0)
        {
            // A tenth of the boss's life earns exactly Contribution. With 50 for that and a boss
            // of 1,000,000, damage of 40,000 earns 20, and damage of 100 comes to 0 and is raised
            // to 1. The product is computed as a long, as it can outgrow an int. MostContribution
            // must be at least 1, or Clamp throws.
            settlement.RewardContribution = (int)Math.Clamp(10L * lair.Rules.Contribution * deeds.Damage / stage.Life, 1, lair.Rules.MostContribution);
            settlement.Rewards = Player.Grant(lair.Group.Rewards);
            Player.Change(AttributeType.AT_GuildContribution, settlement.RewardContribution);
            // The player gains the currency and the guild the same amount of progress; Show
            // follows so that members see the new totals.
            World.Guilds.Contribute(guild, guild.MemberOf(Me)!, settlement.RewardContribution);
            GuildHall.Show(World, guild);
        }

        return new S2C_FinishGuildDungeon { Result = Result.R_Ok, Settlement = settlement };
    }) ?? new S2C_FinishGuildDungeon { Result = Result.R_GuildDungeonInvalid };

    /// <summary>What was done to the boss stays done.</summary>
    private S2C_LeaveGuildDungeon Leave(C2S_LeaveGuildDungeon request)
    {
        // The UUID must match, so a late message about an earlier battle doesn't close the present
        // one.
        if (Guild is { } guild && Lair.Of(World, guild).DeedsOf(Me) is var deeds && deeds.Battle == request.BattleUUID)
            deeds.Battle = "";
        return new S2C_LeaveGuildDungeon { Result = Result.R_Ok };
    }

    /// <summary>
    /// Ranks by Best, where the total ranking takes Total; both share the method below.
    /// </summary>
    private S2C_GetOnceHurtRanking Rank(C2S_GetOnceHurtRanking request) => new() { OnceHurtRanking = Rank(static deeds => deeds.Best) };

    private S2C_GetTotalHurtRanking Rank(C2S_GetTotalHurtRanking request) => new() { TotalHurtRanking = Rank(static deeds => deeds.Total) };

    /// <summary>The player's own place comes first, and then all of them.</summary>
    private List<GuildDungeon.HurtRankInfo> Rank(Func<LairLife.Deeds, int> damage)
    {
        if (Guild is not { } guild)
            return [];
        var members = Lair.Of(World, guild).Life.Members;
        // Members without an entry count as 0. They must stay in until the end, because the player
        // himself may be one of them.
        List<GuildDungeon.HurtRankInfo> places =
        [
            .. guild.Members.Select(member => (Who: member.UUID, Damage: members.TryGetValue(member.UUID, out var deeds) ? damage(deeds) : 0))
                .OrderByDescending(static member => member.Damage).Select((member, index) => Describe(member.Who, member.Damage, index + 1))
        ];
        var own = guild.Members.Find(member => member.UUID == Me)!;
        var ownDamage = members.TryGetValue(own.UUID, out var mine) ? damage(mine) : 0;
        // The player's place is one more than the number of those ahead of him, so equals share
        // it: with 90, 70 and 70, either of the last two sees himself second, though the list
        // numbers them 2 and 3. Members without damage are left out of the list.
        return [Describe(Me, ownDamage, 1 + places.Count(place => place.Hurt > ownDamage)), .. places.Where(static place => place.Hurt > 0).Take(Shown)];
    }

    private GuildDungeon.HurtRankInfo Describe(string uuid, int damage, int place)
    {
        var who = World.FindAnybody(uuid)!;
        // Place 0 stands for somebody who has done no damage yet.
        return new GuildDungeon.HurtRankInfo { Ranking = damage > 0 ? place : 0, Hurt = damage, HeadIcon = who.HeadIcon, Name = who.Name };
    }

    /// <summary>The guilds that have cleared a group, the furthest first.</summary>
    private S2C_GetGroupPassRanking Rank(C2S_GetGroupPassRanking request) => new()
    {
        GroupPass =
        [
            .. World.Guilds.All.ToArray().Select(guild => (Guild: guild, Lair: Lair.Of(World, guild))).Where(static entry => entry.Lair.Life.Cleared > 0)
                .OrderByDescending(static entry => entry.Lair.Life.Cleared).ThenBy(static entry => entry.Lair.Life.ClearedAt).Take(Shown)
                .Select(entry => new GuildDungeon.GroupPassInfo
                {
                    HeadIcon = entry.Guild.Icon,
                    GuildLevel = entry.Guild.Level,
                    PassTime = (int)new DateTimeOffset(entry.Lair.Life.ClearedAt.DateTime, TimeSpan.Zero).ToUnixTimeSeconds(),
                    PresidentName = World.Guilds.LeaderOf(entry.Guild),
                    GuildName = entry.Guild.Name,
                    GroupName = entry.Lair.Rules.Groups[entry.Lair.Life.Cleared - 1].Name
                })
        ]
    };

    private S2C_GetGroupPassReward Get(C2S_GetGroupPassReward request) =>
        Guild is { } guild ? Chests(Lair.Of(World, guild)) : new S2C_GetGroupPassReward { Result = Result.R_UserHaveNotGuild };

    /// <summary>Nobody can tell which of the closed chests holds what: that is drawn when one is opened.</summary>
    private S2C_GetGroupPassReward Chests(Lair lair)
    {
        // The opened chests are kept as chest number to prize number.
        var (prizes, opened) = (lair.Group.Chests, lair.Life.Chests);
        // Prizes not yet found, in order, to fill the closed chests. Each opened chest uses up at
        // most one, so the queue lasts. With five prizes and chest 3 opened on prize 0, chests 0,
        // 1, 2 and 4 show prizes 1 to 4.
        Queue<int> left = new(Enumerable.Range(0, prizes.Count).Except(opened.Values));
        return new S2C_GetGroupPassReward
        {
            Result = Result.R_Ok,
            ClaimTimes = lair.ChestsOf(Me),
            IsPass = lair.IsCleared,
            GroupPassRewards =
            [
                .. Enumerable.Range(0, prizes.Count).Select(chest => new GuildDungeon.GroupPassRewardDetail
                {
                    ID = chest, IsCanCliam = !opened.ContainsKey(chest), RewardInfo = prizes[opened.TryGetValue(chest, out var found) ? found : left.Dequeue()]
                })
            ]
        };
    }

    private S2C_ClaimGroupPassReward Open(C2S_ClaimGroupPassReward request)
    {
        if (Guild is not { } guild)
            return new S2C_ClaimGroupPassReward { Result = Result.R_UserHaveNotGuild };
        var lair = Lair.Of(World, guild);
        // Chests are numbered from 0, unlike groups. The range is checked before the chest is
        // looked up among the opened ones.
        var result = !lair.IsCleared ? Result.R_NotPassAll
            : lair.ChestsOf(Me) == 0 ? Result.R_NoPassBoxTimes
            : request.ID < 0 || request.ID >= lair.Group.Chests.Count ? Result.R_PassBoxError
            : lair.Life.Chests.ContainsKey(request.ID) ? Result.R_PassBoxClaimed
            : Result.R_Ok;
        if (result != Result.R_Ok)
            return new S2C_ClaimGroupPassReward { Result = result };
        // The draw must come before the others are told, so that they see this chest as opened.
        // Only the first thing granted goes into the reply.
        var found = Player.Grant(lair.Open(request.ID, Me))[0];
        // The opener has his reply. The others get a view of their own, since ClaimTimes differs
        // from player to player.
        foreach (var other in World.Guilds.PlayersIn(guild).Where(other => other != Player))
            other.Push(other.Feature<GuildLair>().Chests(lair));
        return new S2C_ClaimGroupPassReward { Result = result, Reward = found };
    }

    private static void Strengthen(Card hero, int share)
    {
        hero.Life = More(hero.Life);
        // Raised along with the full life, so that the hero enters unhurt.
        hero.CurLife = hero.Life;
        hero.Attack = More(hero.Attack);
        hero.PhysicsDefense = More(hero.PhysicsDefense);
        hero.MagicDefense = More(hero.MagicDefense);

        // Multiplies as a long, because 300,000 times 12,000 is already beyond an int. Fractions
        // are cut off: 999 at 12,000 gives 1,198.
        int More(int value) => (int)((long)value * share / Whole);
    }
}
