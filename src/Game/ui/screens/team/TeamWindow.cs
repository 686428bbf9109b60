using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A team in its six places, and all about the hero of the chosen one.</summary>
public abstract partial class TeamWindow : UGUI_UIBase
{
    /// <summary>Each is named by its place.</summary>
    public UGUI_HeroGridInfo[] mHeros = null!;
    public SceneObject mSelectBoard = null!;

    /// <summary>The chosen place; -1 before there was one.</summary>
    protected int mCurSelIndex { get; private set; } = -1;

    public override void OpenWindow()
    {
        UIManager.Instance.checkUIOpened(Object.Name);
        mCurSelIndex = -1;
        mSelectBoard.SetActive(false);
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object);
        heroModleInUI.RotateHeroInit();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        heroModleInUI.ClearModel();
    }

    /// <summary>Who stands in a place.</summary>
    protected abstract Card? HeroAt(int slot);

    protected static void ShowPlace(UGUI_HeroGridInfo place, Card? hero)
    {
        place.mIconImage?.OverridePicture = place.mBorderTextureImage?.OverridePicture = null;
        place.mStarRectTransform.SetActive(false);
        place.mLevelTextLabel.Show("");
        if (hero is not null)
            place.Attach(hero);
        place.mStarElement?.SetActive(false);
        place.hint?.SetActive(false);
        place.cardType?.OverridePicture = null;
        place.cardType.SetActive(false);
    }

    /// <summary>Marks the chosen place.</summary>
    /// <returns>False when nobody stands there.</returns>
    protected bool Mark(int slot)
    {
        var isFilled = HeroAt(slot) is not null;
        mSelectBoard.SetActive(isFilled);
        if (!isFilled)
            return false;
        mCurSelIndex = slot;
        mSelectBoard.LocalPosition = mHeros[slot].Object.LocalPosition + new Vector3(2, 0, 0);
        return true;
    }
}
