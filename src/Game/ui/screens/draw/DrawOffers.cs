using ClientCore;
using Engine;

namespace Game;

/// <summary>A window with offers to draw, which makes way for the one that shows what came.</summary>
public abstract partial class DrawOffers : DrawWindow, IDrawOpener
{
    /// <summary>Seconds in which presses may still come that were meant for the show.</summary>
    private const double Calm = 0.6;

    public Button[] mButtons = null!;

    /// <summary>Slides the window away, and back.</summary>
    public TweenPosition mTweenPos = null!;

    private UGUI_CardDrawResultUI? mChildUI;

    protected override IEnumerable<Button> Lockable => mButtons;

    public override void CloseWindow()
    {
        // Nobody else hears what comes of another draw there.
        mChildUI.OrNone()?.CloseSelf();
        mChildUI = null;
        base.CloseWindow();
        Global.cameraMover.ResetAllCamera(0.01f, true);
    }

    /// <summary>The player was asked to buy what a draw costs, and may go on.</summary>
    public void onResourceClick() => EnableButton();

    /// <summary>The window that showed the draw has closed.</summary>
    public virtual void resetUI() => Watch(Wait.RealSeconds(Calm));

    /// <summary>Makes way for what was drawn.</summary>
    public void Show(CardDraw.Option option, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        if (mChildUI.OrNone() is { } open)
        {
            open.onCardDraw(option, SysError.E_Ok, rewards, convertedInfos);
            return;
        }

        UIManager.Instance.Open(new UGUI_CardDrawResultUI.Arguments(), (_, window) =>
        {
            mChildUI = (UGUI_CardDrawResultUI)window;
            MakeWay(mChildUI);
            mChildUI.WhileOpen.Add(mTweenPos.PlayForward, () => mTweenPos.OrNone()?.PlayReverse());
            mChildUI.onCardDraw(option, SysError.E_Ok, rewards, convertedInfos);
        });
    }

    /// <summary>Tells the window that shows the draw whom it comes from.</summary>
    protected abstract void MakeWay(UGUI_CardDrawResultUI show);

    [Hears]
    private void onCardDraw(SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos, List<Reward> extraRewards)
    {
        if (IsRefused(result))
            return;
        Show(mLastOption, rewards, convertedInfos);
        Client?.getCardDrawInfo();
    }
}
