using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// How the sides stand, and the rounds of battles that have some.
public sealed partial class BattleManager
{
    private const int Million = 1_000_000;

    private int craftRound = 1;

    /// <summary>In seconds, as the server has told last.</summary>
    private int timeLeft = int.MaxValue;

    /// <summary>What the player's team has gathered in a points battle.</summary>
    public int SiegePoints { get; private set; }

    /// <summary>Who has hurt the bosses most, and how much.</summary>
    public string? BestHunter { get; private set; }

    /// <summary>Why the bosses were not beaten, and how little was missing; none where none of them is left. Heroes come back to them, so only time can run out.</summary>
    private string? MissedHunt
    {
        get
        {
            var left = units.Values.Where(IsEnemyBoss).Select(static unit => unit.Actor!.Info).Where(static boss => boss.Life > 0)
                .Select(static boss => $"{CardTemplateSet.Instance.getCardTemplate(boss.ID).Name} {Math.Max(1, 100L * boss.Life / boss.MaxLife)}%").ToList();
            return left.Count > 0 ? $"Time ran out. Life left: {string.Join(", ", left)}" : null;
        }
    }

    /// <summary>Why the player's side has lost; none where there is no more to say than that it was.</summary>
    public string? TellDefeat(IReadOnlyCollection<FightGame.PlayerRecord> records)
    {
        // Whoever left the battle ended it himself, and isn't told what was done there.
        if (records.Count == 0)
            return null;
        if (Kind == GameType.GT_Boss)
            return MissedHunt;
        if (Kind is GameType.GT_Tower or GameType.GT_SingleTower && !Towers.Any(static tower => tower is { mID: 0, mType: ActorType.AT_SelfTower, Info.Life: > 0 }))
            return "Your base has fallen.";
        if (Kind is not (GameType.GT_Tower or GameType.GT_SingleTower or GameType.GT_Solo))
            return null;

        // The same order in which the server compares both sides.
        var towers = (Own: LifeOfTowers(ActorType.AT_SelfTower), Others: LifeOfTowers(ActorType.AT_EnemyTower));
        var kills = (Own: KillsOf(isOwn: true), Others: KillsOf(isOwn: false));
        var score = $"Heroes struck down by your side: {kills.Own}, by theirs: {kills.Others}";
        if (timeLeft > 0)
            return Kind == GameType.GT_Solo && kills.Own < kills.Others ? score : null;
        return towers.Own != towers.Others ? $"Time ran out. Life left in your towers: {towers.Own}, in theirs: {towers.Others}"
            : kills.Own != kills.Others ? $"Time ran out. {score}"
            : "Time ran out, and your side had done no more damage than theirs.";

        int KillsOf(bool isOwn) => records.Where(record => record.CampID == mSelfCampID == isOwn).Sum(static record => record.Kills);
    }

    /// <summary>Shows the next two heroes of the other side in a battle of several rounds.</summary>
    /// <param name="round">Counted from 1.</param>
    public void InitHeroesCraftActorIcon(int round)
    {
        if (Kind == GameType.GT_Herocraft && battleGameInfo is { FighterInfos: [var first, var second, ..] } game)
            Screen?.InitPvPBattleHeroActor(game.ActorInfos, mSelfCampID == 1 ? first : second, round);
    }

    private IEnumerable<DungeonTower> Towers => units.Values.Select(static unit => unit.Actor).OfType<DungeonTower>();

    /// <summary>Takes all units away before the next round.</summary>
    public void ClearForNextHeroCraftRound()
    {
        ClearField();
        (PvPMainActor, CurActorIndex) = (null, -1);
        GameManager.Instance.mRoles.Clear();
        if (Screen is not { } screen)
            return;
        screen.resetRelifeTime();
        screen.ClearHeroActorIcon();
        screen.ClearActorDict();
    }

    public void RoundStart(int HerocraftRound)
    {
        InitHeroesCraftActorIcon(HerocraftRound);
        Screen?.resetRelifeTime();
    }

    /// <param name="gameTime">In seconds.</param>
    [Hears(nameof(battleClient.OnNotifyCampInfo))]
    private void onNotifyCampInfo(int gameTime, List<CampInfo> campInfos)
    {
        timeLeft = gameTime;
        GoOnWithoutLeaver();
        if (Kind == GameType.GT_DeathMatch)
            TakeDeathMatch(campInfos.FirstOrDefault() as CampInfo_DeathMatch, gameTime);
        SiegePoints = campInfos.OfType<CampInfo_Siege>().FirstOrDefault()?.CurPoint ?? SiegePoints;
        if (campInfos.OfType<CampInfo_Boss>().FirstOrDefault() is { AllPlayerInfo: [var best, ..] })
            BestHunter = $"{Label.Plain(best.mName)} {TextOf(best)}";
        if (Screen is not { } screen)
            return;
        foreach (var camp in campInfos)
            Show(screen, camp);
        if (Towers.Any())
            screen.ShowTowers(LifeOfTowers(ActorType.AT_SelfTower), LifeOfTowers(ActorType.AT_EnemyTower));
        var time = UIManager.Instance.GetCountDownWithoutHour(gameTime);
        if (Kind == GameType.GT_SingleTower)
            screen.UpdatePVPSingleTowerTime(time);
        if (Kind == GameType.GT_Herocraft)
            screen.SetPvPHeroCraftTime(time);
        if (Kind == GameType.GT_DeathMatch)
            screen.SetPvPDeathMatchTimeLabel(time);
        else
            screen.setTopRightLabel(time);
    }

    private int LifeOfTowers(ActorType side) => Towers.Where(tower => tower.mType == side).Sum(static tower => Math.Max(0, tower.Info.Life));

    private void Show(IFightUI screen, CampInfo camp)
    {
        switch (camp)
        {
            case CampInfo_Tower tower:
                screen.setKillNum(tower.CampID == mSelfCampID, tower.Kills);
                break;
            case CampInfo_Siege siege:
                screen.SetPvPSiegeInfo(siege.CurPoint, siege.NextStagePoint);
                break;
            case CampInfo_Boss boss:
                screen.setPvPTeamBossShowInfo(boss.AllPlayerInfo.Select(static player => (player.mName, TextOf(player))));
                break;
            case CampInfo_DeathMatch { Status: not CampInfo_DeathMatch.DeathMatchStatus.S_Choosing } match:
                screen.UpdatePVPBattleDeathMatchInfo(match);
                break;
            case CampInfo_Herocraft craft when craft.Round > craftRound:
                craftRound = craft.Round;
                ClearForNextHeroCraftRound();
                RoundStart(craftRound);
                break;
        }
    }

    private static string TextOf(CampInfo_Boss.PlayerInfo player)
    {
        var damage = player.mDamage < Million ? $"{player.mDamage}" : string.Create(CultureInfo.InvariantCulture, $"{(float)player.mDamage / Million:0.##}M");
        return string.Create(CultureInfo.InvariantCulture, $"{damage}({player.DamagePer * 100:F}%)");
    }
}
