using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets the hero of a place in a team be dragged to another place, which tells the window.</summary>
public class UGUI_DungeonArray_DragFightMember : Component, IDrag, IDrop
{
    /// <summary>Gets "onMemberChanged" with the index of the hero who was moved and the place where they are now.</summary>
    public SceneObject? mSendMsgParent;
    public UGUI_DungeonArray_HeroTipsGrid? mUGUI_DungeonArray_HeroTipsGrid;
    public SceneObject? mHeroIconTransform;
    public SceneObject? mHeroIconParentTransform;

    /// <summary>Takes no hits during the drag, so that the drop reaches the cell below the picture.</summary>
    public Canvas? mGraphicRaycaster;

    /// <summary>False changes only who is where; the window shows it.</summary>
    public bool mIsCardIcon = true;

    /// <summary>Lights up while a hero is dragged who can be put here.</summary>
    public SceneObject? mInvitation;

    private bool mIsCanDragState;

    public virtual void OnBeginDrag(Pointer pointer)
    {
        mIsCanDragState = false;
        if (mHeroIconTransform is null)
        {
            Log.Error("HeroIconTransform is NULL!");
            return;
        }

        if (mHeroIconParentTransform is null)
        {
            Log.Error("HeroIconParentTransform is NULL!");
            return;
        }

        if (!mHeroIconTransform.IsActive)
            return;
        mIsCanDragState = true;
        mGraphicRaycaster?.TakesHits = false;
        mUGUI_DungeonArray_HeroTipsGrid?.SetButtonState(false);
        HeroIcons.Lift(mHeroIconTransform);
        mHeroIconTransform.LocalScale = Vector3.One;
        Invite(true);
        OnDrag(pointer);
    }

    public virtual void OnDrag(Pointer pointer)
    {
        if (mIsCanDragState)
            mHeroIconTransform!.LocalPosition = new Vector3(pointer.CanvasPosition, 0);
    }

    public virtual void OnEndDrag(Pointer pointer) => PutBack();

    public virtual void OnDrop(Pointer pointer)
    {
        var source = pointer.DragSource?.Get<UGUI_DungeonArray_HeroTipsGrid>();
        if (mUGUI_DungeonArray_HeroTipsGrid is not { mLock: false } target || source is not { mAttachState: true, MyCard: { } moved } || source == target)
            return;
        if (target is { mAttachState: true, MyCard: { } other })
            Put(source, other);
        else
            source.ClearCard();
        Put(target, moved);
        mSendMsgParent?.Send("onMemberChanged", $"{moved.Index}_{target.mSlotIndex}");
    }

    protected override void OnCreate()
    {
        mUGUI_DungeonArray_HeroTipsGrid ??= Get<UGUI_DungeonArray_HeroTipsGrid>();
        mHeroIconTransform ??= mUGUI_DungeonArray_HeroTipsGrid?.mHeroIconInfoObj;
        mHeroIconParentTransform ??= mUGUI_DungeonArray_HeroTipsGrid?.mHeroIconParentTransform;
    }

    protected override void OnDisable() => PutBack();

    private void Put(UGUI_DungeonArray_HeroTipsGrid place, ClientCore.Card hero)
    {
        if (mIsCardIcon)
            place.Attach(hero, true);
        else
            place.MyCard = hero;
    }

    private void PutBack()
    {
        if (!mIsCanDragState)
            return;
        mIsCanDragState = false;
        HeroIcons.Land(mHeroIconTransform!, mHeroIconParentTransform);
        mHeroIconTransform!.LocalScale = Vector3.One;
        mUGUI_DungeonArray_HeroTipsGrid?.SetButtonState(true);
        mGraphicRaycaster?.TakesHits = true;
        Invite(false);
    }

    private void Invite(bool on)
    {
        foreach (var other in Object.Parent?.GetInChildren<UGUI_DungeonArray_DragFightMember>(withInactive: true) ?? [])
            other.mInvitation?.SetActive(on && other != this && other.mUGUI_DungeonArray_HeroTipsGrid?.mLock == false);
    }
}
