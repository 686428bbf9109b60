using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place for one hero, in a team or in a list, with the marks that teams need. A template may leave out any part.</summary>
public class UGUI_DungeonArray_HeroTipsGrid : UGUI_BaseHeroTipsGrid
{
    private const float Arrived = 0.02f;

    /// <summary>All that shows the hero. It rests while the place is empty.</summary>
    public SceneObject? mHeroIconInfoObj;

    /// <summary>Where <see cref="mHeroIconInfoObj"/> belongs.</summary>
    public SceneObject? mHeroIconParentTransform;
    public SceneObject? mShowCheckStateObj;

    /// <summary>Without it the place keeps its picture when its hero is taken back.</summary>
    public SceneObject? mTakeoutTargetTransform;
    public SceneObject? mButtonObj;
    public SceneObject? mLockStateObj;
    public SceneObject? mDeathState;

    /// <summary>How much life a wounded hero has left; its frame shows for nobody else.</summary>
    public Image? mLifeBar;
    public SceneObject? mIsInTheMiningStateObj;
    public SceneObject? mIsGuildDungeonMVPHeroStateObj;

    /// <summary>A hero is here and shown.</summary>
    public bool mAttachState;

    /// <summary>The place itself is closed: nobody can be put here.</summary>
    public bool mLock;
    public int mSlotIndex = -1;

    private Card? mCard;
    private bool mLockState;
    private float mSlideSpeedScaleValue = 0.4f;
    private bool mIsDispathHeroSlideState = true;

    /// <summary>The hero alone, without what is shown.</summary>
    public Card? MyCard { get => mCard; set => mCard = value; }

    public bool GetAttachState() => mAttachState;

    public void Attach(Card? cardInfo, bool isShowHeroIconInfo)
    {
        ClearCard();
        if (isShowHeroIconInfo && cardInfo is not null)
        {
            if (mHeroIconInfoObj is not null)
            {
                mHeroIconInfoObj.SetActive(true);
                mHeroIconInfoObj.LocalScale = Vector3.One;
            }

            Attach(cardInfo);
            ShowLife(cardInfo);
            mCard = cardInfo;
            mAttachState = true;
        }

        if (Object.GetInChildren<Button>(withInactive: true).FirstOrDefault() is { } button)
            button.Object.Name = Object.Name;
    }

    /// <summary>Shows what a wounded hero has left.</summary>
    public void ShowLife(Card hero)
    {
        mLifeBar?.FillAmount = (float)hero.CurLife / Math.Max(hero.Life, 1);
        mLifeBar?.Object.Parent?.SetActive(hero.CurLife < hero.Life);
    }

    /// <summary>Empties the place and takes all marks away.</summary>
    public void ClearCard()
    {
        mAttachState = mLockState = false;
        mCard = null;
        if (mHeroIconInfoObj is { } icon)
        {
            HeroIcons.Land(icon, mHeroIconParentTransform);
            icon.LocalPosition = Vector3.Zero;
            icon.SetActive(false);
        }

        SetButtonState(true);
        foreach (var mark in new[] { mLockStateObj, mDeathState, mIsInTheMiningStateObj, mIsGuildDungeonMVPHeroStateObj })
            mark?.SetActive(false);
        SetGrey(false);
    }

    public void SetButtonState(bool theState) => mButtonObj?.Get<Button>()?.IsInteractable = theState;

    /// <summary>The hero may not be chosen here.</summary>
    public void SetLockState()
    {
        mLockState = true;
        mLockStateObj?.SetActive(true);
        SetGrey(true);
        SetButtonState(false);
    }

    public bool GetLockState() => mLockState;

    /// <summary>Marks a hero of a list who is in the team.</summary>
    public void SetCheckState(bool theState)
    {
        if (mLockState)
            return;
        if (mShowCheckStateObj is not null)
        {
            mShowCheckStateObj.SetActive(theState);
            SetGrey(theState);
        }

        if (mCard is { CurLife: < 1 })
            SetDeathState();
    }

    public bool GetCheckState() => mShowCheckStateObj?.IsActive == true;

    /// <summary>The hero is away in a mine.</summary>
    public void SetInTheMiningState()
    {
        if (mIsInTheMiningStateObj is null)
            return;
        mIsInTheMiningStateObj.SetActive(true);
        SetGrey(true);
        SetButtonState(false);
    }

    /// <summary>The hero has no life left, and so cannot fight.</summary>
    public void SetDeathState()
    {
        if (mDeathState is null)
            return;
        mDeathState.SetActive(true);
        SetGrey(true);
        SetButtonState(false);
    }

    /// <summary>The hero brings a bonus.</summary>
    public void SetMVPState(bool theState) => mIsGuildDungeonMVPHeroStateObj?.SetActive(theState);

    /// <summary>Lets the hero fly in from where they were chosen.</summary>
    public void DispathHero(SceneObject theHeroTransofrm)
    {
        if (mHeroIconInfoObj is not { IsActive: true } icon || mHeroIconParentTransform is not { } home)
            return;
        StopRoutines();
        icon.Position = theHeroTransofrm.Position;
        mIsDispathHeroSlideState = true;
        mSlideSpeedScaleValue = 0.4f;
        Run(SlideToTarget(icon, home));
    }

    /// <summary>Gives the hero back; the place is empty at once.</summary>
    public void TakeBackHero()
    {
        if (!mAttachState)
            return;
        mCard = null;
        if (mTakeoutTargetTransform is null || mHeroIconInfoObj is not { IsActive: true })
            return;
        StopRoutines();
        ClearCard();
    }

    /// <summary>A flight that is cut short must not leave the picture above the other windows.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        if (mHeroIconInfoObj is { } icon && mHeroIconParentTransform is { } home && icon.Parent != home)
            HeroIcons.Land(icon, home);
    }

    private IEnumerator<Wait?> SlideToTarget(SceneObject icon, SceneObject home)
    {
        HeroIcons.Lift(icon);
        while (mIsDispathHeroSlideState)
        {
            var share = (float)Runtime.Clock.CurrentScale * mSlideSpeedScaleValue;
            icon.Position = Vector3.Lerp(icon.Position, home.Position, Math.Min(share, 1));
            if (Vector3.Distance(icon.Position, home.Position) < Arrived)
                break;
            yield return null;
        }

        HeroIcons.Land(icon, home);
        if (!mAttachState)
            ClearCard();
    }

    private void SetGrey(bool isGrey) => mIconImage?.Look = isGrey ? Looks.Grey : null;
}
