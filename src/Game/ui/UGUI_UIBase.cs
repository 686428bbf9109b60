using System.Numerics;
using Engine;

namespace Game;

/// <summary>The base of every window: its depth is the sorting order of its canvas, and its buttons click.</summary>
public abstract class UGUI_UIBase : UIBase
{
    /// <summary>Gives the click sound also to buttons that rest when the window is made, such as those of cells.</summary>
    public bool mButtonClickSoundIncludeInactive = true;

    private float mSetDepth;

    /// <summary>The window's canvas, once it was initialised.</summary>
    public Canvas? mTopCanvas { get; private set; }

    public override float Depth
    {
        get => mSetDepth;
        set
        {
            mSetDepth = value;
            mTopCanvas?.SortingOrder = (int)value;
            OnDepthChange();
        }
    }

    public override void InitUI()
    {
        if (mTopCanvas is not null)
            return;
        mTopCanvas = Get<Canvas>();
        if (mTopCanvas is null)
        {
            Log.Error($"{Object.Name}has no Canvas");
            return;
        }

        foreach (var button in Object.GetInChildren<Button>(mButtonClickSoundIncludeInactive))
            button.Clicked += PlayerAudioOnClickButton;
        foreach (var list in Object.GetInChildren<RecycledList>(withInactive: true))
            list.Made += UIManager.Instance.LetClick;
        var rect = Get<Rect>()!;
        rect.Scale = 1;
        rect.SetAnchors(new Vector2(0.5f), new Vector2(0.5f));
        rect.Position = Vector2.Zero;
    }

    public void PlayerAudioOnClickButton() => UIManager.Instance.PlayerAudioOnClickButton();

    protected virtual void OnDepthChange()
    {
    }
}
