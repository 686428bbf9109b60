using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// What battles on the battle server show: how the sides stand, and who of each team is still there.
public partial class UGUI_FightUI
{
    private const int StagesShown = 4;

    /// <summary>How far apart the icons of a row are.</summary>
    private const float IconPace = 60;

    private static readonly string[] ranks = ["1st", "2nd", "3rd"];

    private SceneObject mPvPSiegeInfoObj = null!;
    private Label mPvPSiegeInfoCurPointLabel = null!;
    private Image mPvPSiegeProcess = null!;
    private SceneObject mPvPSiegeRewardElement = null!;
    private GridLayout mPvPSiegeRewardGrid = null!;

    /// <summary>The first stage that isn't shown yet.</summary>
    private int curIndex;
    private int curMinPoint;
    private int curMaxPoint;

    private SceneObject mPvPTeamBossShowDamaPart = null!;
    private Label[] mPVPteamBossLabels = null!;

    private SceneObject mPvPDeathMatchFight = null!;
    private List<UGUI_FightUIDeathMatchBattleActorIcon> mBlueDeathMatchBattleActorIcons = null!;
    private List<UGUI_FightUIDeathMatchBattleActorIcon> mRedDeathMatchBattleActorIcons = null!;
    private Label[] mPvPDeathMatchNames = null!;
    private Label mPvPDeathMatchTimeCountDownLabel = null!;

    private SceneObject mPvPHeroesCraftFight = null!;
    private List<UGUI_FightUIHeroesCraftActorIcon> mLeftPvPHeroesCraftIcons = null!;
    private List<UGUI_FightUIHeroesCraftActorIcon> mRightPvPHeroesCraftIcons = null!;
    private Label mPvPHeroesTimeLabel = null!;

    private SceneObject mPvPSingleTowerFight = null!;
    private List<UGUI_FightUIHeroesActorIcon_ST> mLeftPvPSingleTowerIcons = null!;
    private List<UGUI_FightUIHeroesActorIcon_ST> mRightPvPSingleTowerIcons = null!;
    private Label mPvPSingleTowerTimeLabel = null!;

    public IReadOnlyList<UGUI_FightUIHeroesCraftActorIcon> SelfPvPHeroesCraftIcons => IsHeroCraftLeft ? mLeftPvPHeroesCraftIcons : mRightPvPHeroesCraftIcons;

    public IReadOnlyList<UGUI_FightUIHeroesCraftActorIcon> EnemyPvPHeroesCraftIcons => IsHeroCraftLeft ? mRightPvPHeroesCraftIcons : mLeftPvPHeroesCraftIcons;

    public void SetPvPDeathMatchTimeLabel(string time) => mPvPDeathMatchTimeCountDownLabel.Text = time;

    public void SetPvPHeroCraftTime(string time) => mPvPHeroesTimeLabel.Text = time;

    public void UpdatePVPSingleTowerTime(string time) => mPvPSingleTowerTimeLabel.Text = time;

    /// <summary>Begins with the first stages of rewards.</summary>
    public void initPvPSiegeInfo()
    {
        mPvPSiegeInfoCurPointLabel.Text = "0";
        mPvPSiegeProcess.FillAmount = 0;
        curIndex = curMaxPoint = 0;
        setSiegeRewards(0);
    }

    /// <summary>Shows the next stages; none after the last one.</summary>
    /// <param name="minPoint">The points of the last one before them.</param>
    public void setSiegeRewards(int minPoint)
    {
        curMinPoint = minPoint;
        mPvPSiegeRewardElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mPvPSiegeRewardGrid);
        foreach (var points in Global.siegeRewards.Keys.Skip(curIndex).Take(StagesShown))
        {
            var stage = UIManager.Instance.AddChildElementByTemplete(mPvPSiegeRewardElement, $"{points}");
            stage.Get<UGUI_FightElement>()!.mText.Text = $"{points}";
            curMaxPoint = points;
            curIndex++;
        }
    }

    /// <param name="theNextStagePoint">Without effect: the stages are known.</param>
    public void SetPvPSiegeInfo(int theCurPoint, int theNextStagePoint)
    {
        while (curMaxPoint < theCurPoint && curMinPoint < curMaxPoint)
            setSiegeRewards(curMaxPoint);
        mPvPSiegeInfoCurPointLabel.Text = $"{theCurPoint}";
        mPvPSiegeProcess.FillAmount = curMaxPoint <= curMinPoint ? 1 : (float)(theCurPoint - curMinPoint) / (curMaxPoint - curMinPoint);
    }

    /// <param name="damages">What each player has done to the boss, the strongest first.</param>
    public void setPvPTeamBossShowInfo(IEnumerable<(string Player, string Damage)> damages)
    {
        mPvPTeamBossShowDamaPart.SetActive(true);
        foreach (var (place, (player, damage)) in damages.Take(mPVPteamBossLabels.Length).Index())
        {
            var form = player == Global.player?.Name ? "<color=#3cff00>{0}</color>" : "{0}";
            var rank = ranks.ElementAtOrDefault(place) ?? $"{place + 1}th";
            ShowRank(mPVPteamBossLabels[place], string.Format(form, rank), string.Format(form, Label.Plain(player)), string.Format(form, damage));
        }
    }

    public void clearPvPBossShowLabels()
    {
        foreach (var label in mPVPteamBossLabels)
            ShowRank(label, "", "", "");
    }

    /// <summary>Shows both teams, each beginning with the hero that fights, and whose they are.</summary>
    public void UpdatePVPBattleDeathMatchInfo(BattleGame.CampInfo_DeathMatch deathMatchInfo)
    {
        var game = Fight?.Online?.battleGameInfo;
        foreach (var (fighter, name) in (game?.FighterInfos ?? []).Zip(mPvPDeathMatchNames))
            name.Text = $"<color={UGUI_VSUI.ColourOf(fighter)}>{Label.Plain(fighter.Name)}</color>";
        var heroes = game?.ActorInfos ?? [];
        foreach (var (player, row) in deathMatchInfo.Players.Zip([mBlueDeathMatchBattleActorIcons, mRedDeathMatchBattleActorIcons]))
        {
            var team = player.ActorInfoIndex;
            foreach (var (place, icon) in row.Index())
            {
                var hero = place < team.Count ? team[(player.CurIndex + place) % team.Count] : -1;
                var isResting = player.WinningStreakOutActors.Contains(hero);
                icon.Attach(heroes.ElementAtOrDefault(hero)?.ID ?? -1, isResting || player.DeadActors.Contains(hero), isResting ? 1 : 0);
            }
        }
    }

    /// <summary>Shows whom the other side has for a round; each takes two heroes.</summary>
    /// <param name="round">Counted from 1.</param>
    public void InitPvPBattleHeroActor(IReadOnlyList<BattleGame.ActorInfo> actors, BattleGame.FighterInfo enemyFighterInfos, int round)
    {
        foreach (var (index, icon) in enemyFighterInfos.ActorInfoIndex.Skip(2 * (round - 1)).Zip(EnemyPvPHeroesCraftIcons))
            icon.Attach(actors.ElementAtOrDefault(index)?.ID ?? -1, -1, false);
    }

    /// <summary>Shows the teams of a battle of several rounds above it.</summary>
    public void ShowPvPHeroesCraftTop() => mPvPHeroesCraftFight.SetActive(true);

    public void HidePvPHeroesCraftTop() => mPvPHeroesCraftFight.SetActive(false);

    /// <summary>One of the player's heroes is in the fight now.</summary>
    public void SetHeroCraftPvPBattleHeroActorRealIndex(int cardID, int realIndex) =>
        SelfPvPHeroesCraftIcons.FirstOrDefault(icon => icon.PvPIndex == -1 || icon.CardID == cardID)?.Attach(cardID, realIndex, false);

    /// <summary>How many of the player's heroes are still to come.</summary>
    public int GetHeroCraftPvPBattleHeroActorConnt_Self() => SelfPvPHeroesCraftIcons.Count(static icon => icon.PvPIndex == -1);

    /// <summary>How many of the other side are in the fight.</summary>
    public int GetHeroCraftPvPBattleHeroActorConnt_Enemy() =>
        EnemyPvPHeroesCraftIcons.Count(static icon => icon.PvPIndex != -1 && icon.mDeathStateObj?.IsActive != true);

    /// <summary>Empties both rows before the next round.</summary>
    public void ClearHeroActorIcon()
    {
        foreach (var icon in (BattleIcon[])[.. mLeftPvPHeroesCraftIcons, .. mRightPvPHeroesCraftIcons])
            icon.Clear();
    }

    public void ClearActorDict() => mDict.Clear();

    /// <summary>Gives one of the player's heroes the first free icon, and the head beside it.</summary>
    public void SetHPvPBattleHeroActorIcons(ActorBase actor, int actorIndx, bool isMainActor)
    {
        var place = mLeftPvPSingleTowerIcons.FindIndex(static icon => icon.ActorIndex == -1);
        if (place == -1)
            return;
        mLeftPvPSingleTowerIcons[place].Attach(actor.Info.ID, actorIndx, false);
        CreatHeadiconPVPSingleTower(place, actor, isMainActor, actorIndx);
    }

    public void SetHPvPBattleHeroActorIcons_enemy(int cardID, int realIndex) =>
        mRightPvPSingleTowerIcons.Find(static icon => icon.ActorIndex == -1)?.Attach(cardID, realIndex, false);

    public void CreatHeadiconPVPSingleTower(int i, ActorBase actorIn, bool isMainActor, int actorIndex)
    {
        Register(Slot(i), actorIn);
        HeadOf(actorIn)!.PVPActorIndex = actorIndex;
        Mark(actorIn, isMainActor);
        if (!isMainActor)
            return;
        Steer(actorIn);
        updateSkillBtns();
    }

    /// <summary>The server has given the player another hero.</summary>
    public void setPvPSingleTowerMainActor(ActorBase actor, int pvpAcotrindex)
    {
        var before = mMainActor;
        clearCurControl();
        Register(mElements.Find(slot => slot.IsSwitchedOn && slot.Get<UGUI_FightUIHeadElement>()!.PVPActorIndex == pvpAcotrindex) ?? mElements[0], actor);
        Lead(actor);
        before?.ShowWhoSteers();
        actor.ShowWhoSteers();
        TakeOver(actor);
        foreach (var head in mDict.Values)
            Mark(head.element, head.actor == actor);
        setSkillLock(false);
        setCommonLock(false);
        updateSkillBtns();
    }

    /// <summary>A hero has risen again.</summary>
    public void setPVPSingleTowerRefrshIcon(int actorindex)
    {
        if (Fight?.Online?.AllActors.GetValueOrDefault(actorindex) is not { } actor)
            return;
        foreach (var head in mDict.Values)
            head.element?.mSelState.SetActive(head.actor == mMainActor);
        if (HeadOf(actor) is not { } risen)
            return;
        ShowLife(risen, actor.Info);
        ShowDeath(risen, !actor.mIsAlive);
        updateSkillBtns();
    }

    /// <summary>One of the player's heroes has come, or is back.</summary>
    public void ShowComing(ActorBase actor)
    {
        if (mDict.ContainsKey(actor.Object.Name))
            resetActorLifeBar(actor);
        else
            ShowTeam();
    }

    private static void ShowRank(Label label, string rank, string player, string damage)
    {
        label.Text = rank;
        label.Object.Child("child")?.Get<Label>().Show(damage);
        label.Object.Child("nameLabel")?.Get<Label>().Show(player);
    }

    private void OpenSiege()
    {
        mPvPSiegeInfoObj.SetActive(true);
        initPvPSiegeInfo();
    }

    /// <summary>Every opening: none of these, until the kind of battle asks for it.</summary>
    private void RestOnline()
    {
        HideAll([mPvPSiegeInfoObj, mPvPTeamBossShowDamaPart, mPvPDeathMatchFight, mPvPHeroesCraftFight, mPvPSingleTowerFight]);
        clearPvPBossShowLabels();
        var places = Fight?.Online?.battleGameInfo?.FighterInfos.Select(static fighter => fighter.ActorInfoIndex.Count).DefaultIfEmpty().Max() ?? 0;
        Lengthen(mBlueDeathMatchBattleActorIcons, places);
        Lengthen(mRedDeathMatchBattleActorIcons, places);
        Lengthen(mLeftPvPHeroesCraftIcons, places);
        Lengthen(mRightPvPHeroesCraftIcons, places);
        Lengthen(mLeftPvPSingleTowerIcons, places);
        Lengthen(mRightPvPSingleTowerIcons, places);
        foreach (var icon in (BattleIcon[])[.. mLeftPvPHeroesCraftIcons, .. mRightPvPHeroesCraftIcons, .. mLeftPvPSingleTowerIcons, .. mRightPvPSingleTowerIcons])
        {
            icon.Clear();
            icon.SetActive(false);
        }
    }

    /// <summary>Gives a row an icon for each hero of the largest team.</summary>
    private static void Lengthen<T>(List<T> row, int places) where T : Component
    {
        var first = row[0].Object;
        while (row.Count < places)
        {
            var icon = UIManager.Instance.AddChildElementByTemplete(first, first.Name);
            icon.LocalPosition += Vector3.UnitX * (MathF.Sign(first.LocalPosition.X) * IconPace * row.Count);
            icon.SetActive(false);
            row.Add(icon.Get<T>()!);
        }
    }

    /// <summary>Shows a hero's life on its icon above the battle.</summary>
    private void ShowLifeAbove(ActorBase actor)
    {
        (IReadOnlyList<BattleIcon> Own, IReadOnlyList<BattleIcon> Others) rows = OnlineGame switch
        {
            BattleGame.GameType.GT_Herocraft => (SelfPvPHeroesCraftIcons, EnemyPvPHeroesCraftIcons),
            BattleGame.GameType.GT_SingleTower => (mLeftPvPSingleTowerIcons, mRightPvPSingleTowerIcons),
            _ => ([], []),
        };
        foreach (var icon in actor.IsPlayerSide ? rows.Own : actor.mType == ActorType.AT_Enemy ? rows.Others : [])
        {
            if (icon.CardID == actor.Info.ID)
                icon.UpdateLife(ShareOfLife(actor.Info));
        }
    }
}
