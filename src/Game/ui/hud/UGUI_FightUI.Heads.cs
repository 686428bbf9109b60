using ClientCore;
using Engine;

namespace Game;

// The heads of the team: who fights, how they are, and whom the player steers.
public partial class UGUI_FightUI
{
    private const float WarnedLife = 0.4f;

    /// <summary>How large the heads of the others are where the whole team fights at once.</summary>
    private const float CrowdedHead = 0.82f;
    private const float CrowdedGap = 4;
    private const float Gap = 12;

    private LineLayout mHeadLine = null!;
    private List<SceneObject> mElements = null!;
    private Picture mSelfSprite = null!;
    private Picture mFriendSprite = null!;
    private Label mRelifeColddownLabel = null!;

    /// <summary>Every hero fights by itself, and the player only watches.</summary>
    private static bool IsWatched => !Global.isPvPBattle && modes.GetValueOrDefault(fightMapType)?.IsWatched == true;

    private static bool IsCrowded => OnlineGame == BattleGame.GameType.GT_SingleTower;

    /// <summary>The player's heroes, the steered one first, the others as they stand in the team: they appear in any order.</summary>
    public List<ActorBase> sortSelfRole()
    {
        var team = Global.battleData?.Team ?? [];
        return
        [
            .. GameManager.Instance.mRoles.OrderBy(static actor => actor.mType == ActorType.AT_Self ? 0 : 1)
                .ThenBy(actor => team.FindIndex(card => card.ID == actor.Info.ID)),
        ];
    }

    public void ReloadActorDict() => mActorList = sortSelfRole();

    /// <summary>Gives each hero its head.</summary>
    public void updateHeadIcon()
    {
        if (IsCraft)
            updateHeroesCraftHeadIcon();
        else
            ShowHeads(mActorList.FirstOrDefault(), !IsWatched);
    }

    /// <param name="nTime">The seconds until the hero is back; less than one for none.</param>
    public void setRelifeText(int nTime) => mRelifeColddownLabel.Text = nTime < 1 ? "" : $"Revive in {nTime} sec";

    public void resetRelifeTime()
    {
        setRelifeText(-1);
        foreach (var head in mDict.Values)
            head.element?.mColdDown.disabledColdDown();
    }

    /// <param name="colddown">The seconds until the hero is back.</param>
    public void setActorRelife(ActorBase actor, int colddown)
    {
        if (HeadOf(actor) is not { } head)
            return;
        head.mLifeBar.FillAmount = 0;
        head.mColdDown.enabledColdDown(actor.mType == ActorType.AT_Self, colddown);
    }

    public void setActorHeadIconGray(ActorBase actor, bool isGray)
    {
        if (HeadOf(actor) is { } head)
            ShowDeath(head, isGray);
    }

    /// <summary>Binds buttons and keys to a hero that has a head.</summary>
    public void setMainActor(ActorBase actor)
    {
        if (mDict.GetValueOrDefault(szCurMainActorName) is { } before)
        {
            before.element?.mColdDown.clearMainActor();
            TakeOver(actor);
        }

        if (mMainActor is not { } hero)
            return;
        hero.SetVisionHitFontOnChangeHero(true);
        hero.SetEffectOnChangeHero();
        Fight?.mCallBackToHero = hero.OnDialogOverSetBtnEffect;
    }

    /// <summary>The same where the battle server says whom the player steers.</summary>
    public void setPvPMainActor(ActorBase actor)
    {
        if (!mDict.ContainsKey(actor.Object.Name))
            Register(mElements[0], actor);
        mDict.GetValueOrDefault(szCurMainActorName)?.element?.mColdDown.clearMainActor();
        TakeOver(actor);
        updateSkillBtns();
        HideOrShowPlayerController(true);
    }

    /// <summary>Fills a head of the scripted first battle.</summary>
    public void setGuideHead(ActorBase actor, int nID)
    {
        Register(mElements[nID], actor);
        HeadOf(actor)?.mSelState.SetActive(actor == mMainActor);
    }

    public void setGuideMainActor(ActorBase actor)
    {
        mMainActor = actor;
        setGuideHead(actor, 0);
        HideAll(mElements.Skip(1));
        Steer(actor);
        setRelifeText(-1);
        updateSkillBtns();
    }

    public void clearCurControl()
    {
        if (mMainActor is { } hero)
            hero.mType = ActorType.AT_Friend;
    }

    public void repositionHeadIcon()
    {
        foreach (var head in mDict.Values)
        {
            var isOwn = head.actor?.mType == ActorType.AT_Self;
            if (isOwn)
                (mMainActor, szCurMainActorName) = (head.actor, head.actor!.Object.Name);
            Mark(head.element, isOwn);
        }
    }

    public void ChangeHeadIcon(string oldName, ActorBase actor)
    {
        if (!mDict.Remove(oldName, out var head) || head.element is not { } element)
            return;
        Register(element.Object, actor);
        Mark(element, isOwn: false);
        if (szCurMainActorName == oldName)
            szCurMainActorName = actor.Object.Name;
    }

    /// <summary>A hero has taken another form.</summary>
    public void onHeroMetamorphos(ActorBase newActor)
    {
        if (newActor.IsPlayerSide && mDict.GetValueOrDefault(newActor.Object.Name) is { } head)
            head.actor = newActor;
    }

    private void ShowHeads(ActorBase? leader, bool isLeaderMarked)
    {
        HideAll(mElements);
        mDict.Clear();
        mHeadLine.Spacing = IsCrowded ? CrowdedGap : Gap;
        foreach (var (slot, hero) in mElements.Take(MaxMember).Zip(mActorList))
        {
            Register(slot, hero);
            if (hero == leader)
                Steer(hero);
            Mark(hero, hero == leader && isLeaderMarked);
        }
    }

    /// <summary>None for an enemy, who may have the same name.</summary>
    private UGUI_FightUIHeadElement? HeadOf(ActorBase actor) => actor.IsPlayerSide ? mDict.GetValueOrDefault(actor.Object.Name)?.element : null;

    /// <summary>The head at a place, which is made when a team is the first one so large.</summary>
    private SceneObject Slot(int place)
    {
        while (mElements.Count <= place)
            mElements.Add(UIManager.Instance.AddChildElementByTemplete(mElements[^1]));
        return mElements[place];
    }

    private void Register(SceneObject slot, ActorBase actor)
    {
        var element = slot.Get<UGUI_FightUIHeadElement>()!;
        ShowHead(element, actor.Object.Name, actor.Info.ID, actor);
        mDict[slot.Name] = new ActorHeadInfo { actor = actor, element = element };
    }

    /// <param name="name">That of the hero's object, by which heads are found.</param>
    /// <param name="actor">None for a hero who is still to come.</param>
    private static void ShowHead(UGUI_FightUIHeadElement head, string name, int card, ActorBase? actor)
    {
        head.SetActive(true);
        head.Object.Name = name;
        head.mHeadIcon.Show(HeroLook.Of(card).Head);
        head.mColdDown.mSprite.OverridePicture = head.mHeadIcon.OverridePicture;
        head.mColdDown.disabledColdDown();
        head.mCDLabel.Text = "";
        head.mBuffs?.Clear();
        ShowLife(head, actor?.Info);
        ShowDeath(head, actor?.mIsAlive == false);
    }

    /// <summary>Takes a hero as the one whose head counts its return on the screen.</summary>
    private void Steer(ActorBase actor)
    {
        (mMainActor, szCurMainActorName) = (actor, actor.Object.Name);
        HeadOf(actor)?.mColdDown.setMainActor();
    }

    private void TakeOver(ActorBase actor)
    {
        Steer(actor);
        foreach (var button in SkillButtons)
            button.Forget();
        if (GameManager.Instance.mKeyBoardEvent is { IsDestroyed: false } keys)
            keys.mPlayer = actor;
        setRelifeText(-1);
    }

    private void Mark(ActorBase actor, bool isOwn) => Mark(HeadOf(actor), isOwn);

    private void Mark(UGUI_FightUIHeadElement? head, bool isOwn)
    {
        if (head is null)
            return;
        head.mSelState.SetActive(isOwn);
        head.mLifeBar.OverridePicture = isOwn ? mSelfSprite : mFriendSprite;
        head.Object.LocalScale = new(isOwn || !IsCrowded ? 1 : CrowdedHead);
    }

    private static void ShowLife(UGUI_FightUIHeadElement head, ActorInfo? sheet)
    {
        var share = sheet is null ? 1 : ShareOfLife(sheet);
        head.mLifeBar.FillAmount = share;
        head.mWarning.SetActive(share is > 0 and < WarnedLife);
    }

    private static void ShowDeath(UGUI_FightUIHeadElement head, bool isDead)
    {
        head.mHeadIcon.Look = isDead ? Looks.Grey : null;
        head.mDeathImage?.SetActive(isDead);
    }
}
