/*
 * Draws life as bars that empty one after the other, for a boss and for a tower, and passes a
 * hero's life on to its head. LifeLayers.Find turns life into the index of the bar now emptying
 * and its fill, and a tween moves the image there. The boss takes its images in turn, so it can
 * have more bars than images, while a tower has one image for each bar. updateBossLifeBar opens
 * its bar by itself, but updateTowerLifeBar does nothing until setTowerLifeBar has named a tower.
 * RestBars closes both.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The life of whoever matters: the team on its heads, a boss or tower at the top.
public partial class UGUI_FightUI
{
    private const float FillTime = 0.2f;
    private const double TowerTime = 5;

    /// <summary>
    /// RestBars chooses between these two places by OnlineGame.
    /// </summary>
    private static readonly Vector2 towerBelowBoss = new(0, -100);
    private static readonly Vector2 towerBelowTeams = new(0, -170);

    private Image mBossPortrait = null!;
    private Image mBossCamp = null!;

    /// <summary>The bars that take turns, the upper one over the next.</summary>
    private Image[] mBossLifeList = null!;
    private Label mBossLifeText = null!;
    private int mCurrentShowBossLifeIndex = -1;
    private PlacedActor boss;

    private SceneObject mTowerLifeBar = null!;
    private Image mTowerImage = null!;
    private Image mBaseImage = null!;
    private Image[] mTowerLifeList = null!;
    private Label mTowerLifeText = null!;
    /// <summary>
    /// At -1 no bar counts as shown, so the next DetectionCurShowTowerLife lays out the images
    /// anew.
    /// </summary>
    private int mCurrentShowTowerLifeIndex = -1;
    private ActorInfo? mTowerInfo;
    private double mShowTowerLifeBarTime;

    public SceneObject? mBossLifeBar { get; private set; }

    private ActorBase? mCurrentShowBossLifeActorBass { get => boss.Actor; set => boss = new PlacedActor(value); }

    /// <summary>Shows the life of a hero on its head, and above a battle against other players.</summary>
    public void UpdateLifeBar(ActorBase actor)
    {
        ShowLifeAbove(actor);
        if (fightMapType == MapType.MT_SummitArena)
            UpdateSummtArenaLifeBar(actor);
        if (IsCraft && actor.mType == ActorType.AT_Enemy)
            updateHeroesEnemyHeadIcon(actor);
        if (HeadOf(actor) is not { } head)
            return;
        ShowLife(head, actor.Info);
        var isDead = actor.Info.Life < 1;
        head.mDeathImage?.SetActive(isDead);
        // A dead hero's head keeps its cooldown picture as it is; only a living one has it
        // switched off here.
        if (!isDead)
            head.mColdDown.mSprite.IsEnabled = false;
    }

    /// <summary>A hero has come back where heroes do.</summary>
    public void resetActorLifeBar(ActorBase actor)
    {
        // Heads are found by the name of the object, so a hero who returns as a new actor under
        // the same name takes over the old head, with both locks lifted. A name without a head
        // changes nothing.
        if (mDict.GetValueOrDefault(actor.Object.Name) is not { element: { } element } head)
            return;
        (head.actor, head.isSkillLocked, head.isCommonLocked) = (actor, false, false);

        // The seconds were told in whole ones, and may be left over.
        element.mColdDown.disabledColdDown();
        ShowDeath(element, false);
        UpdateLifeBar(actor);
    }

    public void enableBossLifeBar(ActorBase actor)
    {
        var look = HeroLook.Of(actor.Info.ID);
        mBossPortrait.Show(look.Head);
        mBossPortrait.IsEnabled = look.Head is not null;
        mBossCamp.Show(look.CampMark);
        mBossCamp.IsEnabled = look.CampMark is not null;
        mBossLifeBar?.SetActive(true);
        mCurrentShowBossLifeActorBass = actor;
        // Every image starts full and without a running tween, or the fill left by the last boss
        // would show on this one.
        foreach (var layer in mBossLifeList)
            Fill(layer);
    }

    /// <summary>Shows the life of a boss that was hit, in place of another one.</summary>
    public void updateBossLifeBar(ActorBase actor)
    {
        var (life, maxLife) = (actor.Info.Life, actor.Info.MaxLife);
        if (life < 1)
        {
            // The death of another boss leaves the bar alone. It closes if the shown one died or
            // none is shown.
            if (mCurrentShowBossLifeActorBass is { } shown && shown != actor)
                return;
            mBossLifeText.Text = "x0";
            mBossLifeBar?.SetActive(false);
            return;
        }

        if (mBossLifeBar?.IsActive != true || mCurrentShowBossLifeActorBass != actor)
            enableBossLifeBar(actor);
        var (layer, fill) = LifeLayers.Find(life, maxLife, mBossLifeBarCount);
        // With two images, bar 2 of 4 falls on image 0 and bar 3 on image 1. The rest go dark
        // here, and Fill lights the next one again below.
        for (var i = 0; i < mBossLifeList.Length; i++)
            mBossLifeList[i].IsEnabled = i == layer % mBossLifeList.Length;
        var current = mBossLifeList[layer % mBossLifeList.Length];
        // The last bar has nothing behind it, so its emptied part stays bare.
        if (layer < mBossLifeBarCount - 1)
        {
            var next = mBossLifeList[(layer + 1) % mBossLifeList.Length];
            Fill(next);
            next.Object.SiblingIndex = int.MaxValue;
        }

        // This has to come after the next bar was raised, so that the current one ends on top and
        // uncovers the full one as it shrinks.
        current.Object.SiblingIndex = int.MaxValue;
        TweenImageProcess.Begin(current.Object, FillTime, fill);
        DetectionCurShowBossLife(layer, mBossLifeBarCount);
    }

    /// <summary>
    /// The number includes the bar that is emptying: index 1 of 4 gives x3, and the last, index 3,
    /// gives x1.
    /// </summary>
    public void DetectionCurShowBossLife(int theShowIndex, int theBossLifeBarNum)
    {
        mCurrentShowBossLifeIndex = theShowIndex;
        mBossLifeText.Text = $"x{theBossLifeBarNum - theShowIndex}";
    }

    /// <summary>Shows the life of a tower for as long as the player's hero keeps hitting it.</summary>
    public void setTowerLifeBar(ActorInfo actorinfo, bool isBase)
    {
        // A repeated hit on the same tower only moves the end of the showing to five seconds from
        // now. Filling the bars again would undo the life already shown.
        var isKnown = mTowerInfo == actorinfo;
        (mTowerInfo, mShowTowerLifeBarTime) = (actorinfo, Clock.Time + TowerTime);
        (mTowerImage.IsEnabled, mBaseImage.IsEnabled) = (!isBase, isBase);
        if (isKnown)
            return;
        mTowerLifeBar.SetActive(true);
        mCurrentShowTowerLifeIndex = -1;
        foreach (var layer in mTowerLifeList)
            Fill(layer);
    }

    public void disableTowerLifeBar()
    {
        // Forgetting the tower makes the next hit open the bar again, even if it is the same
        // tower.
        mTowerInfo = null;
        mTowerLifeBar.SetActive(false);
    }

    public void updateTowerLifeBar()
    {
        if (mTowerInfo is not { } tower)
            return;
        if (tower.Life < 1)
        {
            mTowerLifeText.Text = "";
            disableTowerLifeBar();
            return;
        }

        // The number of bars is the number of images here, so the layer is an index into the list
        // without wrapping round.
        var (layer, fill) = LifeLayers.Find(tower.Life, tower.MaxLife, mTowerLifeList.Length);
        DetectionCurShowTowerLife(layer, mTowerLifeList.Length);
        TweenImageProcess.Begin(mTowerLifeList[layer].Object, FillTime, fill);
    }

    public void DetectionCurShowTowerLife(int theShowIndex, int theTowerLifeBarNum)
    {
        // The images need a new order only when another bar begins to empty; within one bar the
        // tween does all the work.
        if (theShowIndex == mCurrentShowTowerLifeIndex)
            return;
        mCurrentShowTowerLifeIndex = theShowIndex;
        for (var i = 0; i < mTowerLifeList.Length; i++)
        {
            mTowerLifeList[i].SetActive(i == theShowIndex || i == theShowIndex + 1);

            // Each lies below the one that empties before it.
            mTowerLifeList[i].Object.SiblingIndex = 0;
        }

        mTowerLifeText.Text = $"x{theTowerLifeBarNum - theShowIndex}";
    }

    private static void Fill(Image layer)
    {
        layer.IsEnabled = true;
        // A tween still running would go on changing the fill after it was set to 1.
        if (layer.Get<TweenImageProcess>() is { } tween)
            tween.IsEnabled = false;
        layer.FillAmount = 1;
    }

    private void RestBars()
    {
        mBossLifeBar?.SetActive(false);
        mCurrentShowBossLifeActorBass = null;
        disableTowerLifeBar();
        mTowerLifeBar.Get<Rect>()!.Position = OnlineGame == BattleGame.GameType.GT_SingleTower ? towerBelowTeams : towerBelowBoss;
        mFightWarning.SetActive(false);
    }
}
