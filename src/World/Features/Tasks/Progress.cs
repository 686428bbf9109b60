/*
 * Turns an achievement type and a target into a pair of done and needed, which FirstDays and Tasks
 * compare to decide what can be claimed. Of picks one of three sources: stars for single stages
 * and whole chapters, the standing table for what a player is or has, and the deeds table for
 * counts of what was done. A start day rules out the standing table, because its values carry no
 * dates. IsPossible answers a separate question from the gates table, where a deed without a gate
 * is possible from the beginning.
 */
using ClientCore;
using static ClientCore.Achievement.Type;
using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace World;

/// <summary>How far a player has come with what achievements and tasks are about.</summary>
public static class Progress
{
    /// <summary>
    /// A type's count is the sum of its deeds, so 3 GoldHeroDraws and 2 HeroDraws give 5 for
    /// T_CardDrawNum. T_FinishDungeon and T_FinishHeroDungeon are in the standing table too, which
    /// wins when no start day is given.
    /// </summary>
    private static readonly Dictionary<Achievement.Type, Deed[]> deeds = new()
    {
        [T_FinishDungeon] = [Deed.Stages],
        [T_FinishHeroDungeon] = [Deed.HardStages],
        [T_FinishActivityDungeon] = [Deed.Trials],
        [T_Arena] = [Deed.ArenaFights],
        [T_ArenaWin] = [Deed.ArenaVictories],
        [T_PillageWin] = [Deed.Plunders],
        [T_CardDrawGoldNum] = [Deed.GoldHeroDraws],
        [T_CardDrawGemsNum] = [Deed.HeroDraws],
        [T_CardDrawNum] = [Deed.GoldHeroDraws, Deed.HeroDraws],
        [T_EquipCardDrawGoldNum] = [Deed.GoldEquipDraws],
        [T_EquipCardDrawGemsNum] = [Deed.EquipDraws],
        [T_EquipmentCombine] = [Deed.EquipmentMade],
        [T_EquipmentIntensify] = [Deed.EquipmentEnhanced],
        [T_EquipRefining] = [Deed.EquipmentRefined],
        [T_HalidomCombine] = [Deed.ArtifactsMade],
        [T_HalidomIntensify] = [Deed.ArtifactsEnhanced],
        [T_ACHI_JEWEL_ENCHANT] = [Deed.GemsEnhanced],
        [T_ACHI_JEWEL_UPGRADESTAR] = [Deed.GemStars],
        [T_CardUpgradeSkill] = [Deed.SkillLessons],
        [T_DailyTimeTravel] = [Deed.TowerStages],
        [T_GoOstrevandCrusade] = [Deed.CrusadeLevels],
        [T_HolloksExpulsion] = [Deed.BossFights],
        [T_FinishMine] = [Deed.MinesEmptied],
        [T_DailyShop] = [Deed.Purchases],
        [T_BuyGold] = [Deed.GoldBought],
        [T_BuyVitality] = [Deed.VitalityBought],
        [T_FriendGiveVitality] = [Deed.StaminaGifts],
        [T_GuildDonation] = [Deed.Donations],
        [T_GuildDungeon] = [Deed.LairFights],
        [T_WorldChat] = [Deed.WorldMessages],
        [T_ACHI_PVP_SIEGE] = [Deed.Sieges],
        [T_ACHI_PVP_DEATH_MATCH] = [Deed.DeathMatches],
        [T_ACHI_PVP_DEATH_MATCH_WIN] = [Deed.DeathMatchVictories],
        [T_SummitArenaNumber] = [Deed.SummitFights],
        [T_SummitArenaWinNumber] = [Deed.SummitVictories]
    };

    /// <summary>What opens the place where something is done. All else can be done from the beginning.</summary>
    private static readonly Dictionary<Deed, ESystemOnOffType> gates = new()
    {
        [Deed.SkillLessons] = SOFT_Skill,
        [Deed.ActivityPoints] = SOFT_Quest,
        [Deed.ArenaFights] = SOFT_Arena,
        [Deed.ArenaVictories] = SOFT_Arena,
        [Deed.HardStages] = SOFT_HeroDungeon,
        [Deed.StaminaGifts] = SOFT_Friend,
        [Deed.EquipDraws] = SOFT_EquipCardDraw,
        [Deed.GoldEquipDraws] = SOFT_EquipCardDraw,
        [Deed.TowerStages] = SOFT_TimeTravel,
        [Deed.Trials] = SOFT_ActiveDungeon,
        [Deed.CrusadeLevels] = SOFT_EndlessTower,
        [Deed.MinesEmptied] = SOFT_Mine,
        [Deed.Plunders] = SOFT_Pillage,
        [Deed.EquipmentRefined] = SOFT_EquipRefining,
        [Deed.LiveBattles] = SOFT_PVP,
        [Deed.Donations] = SOFT_Guild,
        [Deed.LairFights] = SOFT_Guild,
        [Deed.DeathMatches] = SOFT_PVP_DeathMatch,
        [Deed.BossFights] = SOFT_HolloksExpulsion,
        [Deed.Sieges] = SOFT_PVP_Siege,
        [Deed.ArtifactsEnhanced] = SOFT_Halidom,
        [Deed.GemsEnhanced] = SOFT_Jewel
    };

    /// <summary>What players are, have or have won, however they came to it.</summary>
    private static readonly Dictionary<Achievement.Type, Func<PlayerState, int>> standing = new()
    {
        [T_FinishDungeon] = static me => StagesWon(me, static stage => stage.DungeonType == Dungeon.Type.T_Normal),
        [T_FinishHeroDungeon] = static me => StagesWon(me, static stage => stage.DungeonType == Dungeon.Type.T_Hero),
        [T_Level] = static me => me.Player.Level,
        [T_VipLevel] = static me => me.Player.VipLevel,
        [T_BattlePoint] = static me => me.BestBattlePoint,
        [T_CardNum] = static me => me.Cards.Count,
        [T_CardLevel] = static me => me.Cards.Select(static hero => hero.Level).DefaultIfEmpty().Max()
    };

    /// <summary>Whether the player is far enough to do that at all.</summary>
    public static bool IsPossible(Resident player, Deed deed) => !gates.TryGetValue(deed, out var gate) || player.HasOpened(gate);

    /// <summary>What was reached, and what is to be reached.</summary>
    /// <param name="at">How much that is, or the number of a stage or chapter.</param>
    /// <param name="since">The first day that counts; none for all.</param>
    public static (int Done, int Needed) Of(Resident player, Achievement.Type type, int at, DateTime? since = null)
    {
        var me = player.Seen;
        // These types return before the tables are read, and since has no effect on them.
        switch (type)
        {
            case T_FinishDungeonSpecial or T_FinishHeroDungeonSpecial:
                // Here at is a stage's number and not an amount, so one victory is the whole goal:
                // 1 of 1 when Stars holds the stage, else 0 of 1.
                return (me.Stars.ContainsKey(at) ? 1 : 0, 1);
            case T_FinishDungeonGroup or T_FinishHeroDungeonGroup:
                // Here at is a GroupID. The kind has to match as well, so a chapter's normal and
                // hero stages are counted apart.
                var kind = type == T_FinishDungeonGroup ? Dungeon.Type.T_Normal : Dungeon.Type.T_Hero;
                bool IsPart(Dungeon stage) => stage.GroupID == at && stage.DungeonType == kind;
                // Both numbers use the same test, first on the stages won and then on all stages
                // there are. With 8 of a chapter's 10 stages won, the result is 8 and 10.
                return (StagesWon(me, IsPart), DungeonSet.Instance.Dungeons.Values.Count(IsPart));
        }

        // The same type can mean two things: T_FinishDungeon without a day counts different stages
        // won, with a day it sums Deed.Stages from then on. A type in neither table throws, and so
        // does one found in standing alone, such as T_Level, when a day is given. New types
        // therefore need an entry that fits how they are asked for.
        var done = since is null && standing.TryGetValue(type, out var have) ? have(me)
            : deeds[type].Sum(deed => since is { } day ? player.Done(deed, day) : player.Done(deed));
        // Capped so that progress never shows more than the target: 7 done of 5 becomes 5 of 5,
        // and done >= needed still holds.
        return (Math.Min(done, at), at);
    }

    /// <summary>
    /// A stage is a key of Stars and counts once, however often it was won. ChallengeDungeons
    /// writes its victories there too, so isPart has to sort out the kinds that should not count.
    /// </summary>
    private static int StagesWon(PlayerState me, Func<Dungeon, bool> isPart) => me.Stars.Keys.Count(stage => isPart(DungeonSet.Instance.getDungeon(stage)));
}
