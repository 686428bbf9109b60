/*
 * Swaps the heroes of two cells by drag and drop. The dragged cell clones itself on the first
 * OnDrag that finds a hero, hides its own picture and moves the clone with the pointer, while its
 * buttons are off. The cell that is dropped on gets OnDrop and exchanges the cards. PutBack
 * restores picture and buttons, and a CopyImage that isn't null tells it that there is a clone to
 * remove.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets two members of a team change places; a picture of the dragged one follows the pointer.</summary>
public class UGUI_Drag_Fight_Member : Component, IDrag, IDrop
{
    private const float FullSize = 0.9f;
    private const float ShrinkTime = 0.2f;

    public UGUI_DungeonArrayMemberTipsGrid? mMemberScript;
    public SceneObject? CopyImage;

    private UGUI_ClickButton? mButton;
    private Button? mAnimaButton;

    public virtual void OnBeginDrag(Pointer pointer) => SetClicks(false);

    public virtual void OnDrag(Pointer pointer)
    {
        if (mMemberScript?.MyCard is null)
            return;
        CopyImage ??= Copy(mMemberScript);
        CopyImage.LocalPosition = new Vector3(pointer.CanvasPosition, 0);
    }

    public virtual void OnEndDrag(Pointer pointer) => PutBack();

    public virtual void OnDrop(Pointer pointer)
    {
        var source = pointer.DragSource?.Get<UGUI_Drag_Fight_Member>()?.mMemberScript;
        if (source?.MyCard is not { } moved || mMemberScript is not { } target || source == target)
            return;
        // Must be read before the first Put, which replaces the target's hero. It is null when the
        // target was empty, and then the source is only cleared: the hero moves instead of
        // swapping.
        var other = target.MyCard;
        Put(target, moved);
        Put(source, other);
    }

    protected override void OnStart()
    {
        mButton = Get<UGUI_ClickButton>();
        mAnimaButton = Get<Button>();
    }

    /// <summary>
    /// A cell that is disabled in the middle of a drag would otherwise leave its clone under the UI
    /// root.
    /// </summary>
    protected override void OnDisable() => PutBack();

    private static void Put(UGUI_DungeonArrayMemberTipsGrid cell, Card? hero)
    {
        cell.Clear();
        if (hero is not null)
            cell.Attach(hero, false);
    }

    private static void ShowPicture(UGUI_DungeonArrayMemberTipsGrid cell, bool on)
    {
        cell.mIcon.SetActive(on);
        cell.mStarsGrid.SetActive(on && cell.MyCard is not null && cell.mStarsGrid?.Object.ChildCount > 1);
    }

    private SceneObject Copy(UGUI_DungeonArrayMemberTipsGrid cell)
    {
        var copy = Object.Clone(UIManager.Instance.uiRoot);
        copy.SiblingIndex = int.MaxValue;
        copy.LocalScale = Object.LocalScale;
        var picture = copy.Get<UGUI_DungeonArrayMemberTipsGrid>();
        picture?.mIcon?.OverridePicture = cell.mIcon?.OverridePicture;
        foreach (var part in new Component?[] { picture?.mQualityImage, picture?.mPointImage, picture?.mStarsGrid })
            part?.Object.Destroy();
        // Strips the clone to graphics and rects. Graphics stop taking hits so that the drop
        // reaches the cell below, and cloned scripts go, which is why the picture was set through
        // one of them earlier.
        foreach (var part in copy.GetInChildren<Component>(withInactive: true))
        {
            if (part is Graphic graphic)
                graphic.TakesHits = false;
            else if (part is not Rect)
                part.Destroy();
        }

        ShowPicture(cell, false);
        // Scale 1 shrinks to 0.9, while a cell at 0.8 keeps its size.
        if (Object.LocalScale.X > FullSize)
            TweenScale.Begin(copy, ShrinkTime, Object.LocalScale * FullSize);
        return copy;
    }

    private void PutBack()
    {
        if (CopyImage is not null)
        {
            CopyImage.Destroy();
            CopyImage = null;
            ShowPicture(mMemberScript!, true);
        }

        SetClicks(true);
    }

    private void SetClicks(bool on)
    {
        mButton?.IsEnabled = on;
        mAnimaButton?.IsInteractable = on;
    }
}
