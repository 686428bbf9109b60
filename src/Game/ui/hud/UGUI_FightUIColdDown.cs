using System.Globalization;
using Engine;

namespace Game;

/// <summary>Counts down over a button or a head.</summary>
public sealed class UGUI_FightUIColdDown : Component
{
    public Image mSprite = null!;
    public Label? mCdLabel;

    private UGUI_FightUI? screen;
    private double mEndTime;
    private int mColdDownTime;
    private bool mIsStart;
    private bool bMainActor;

    /// <summary>How much is still to wait for, from 0 to 1.</summary>
    public float fillAmount { get => mSprite.FillAmount; set => mSprite.FillAmount = value; }

    /// <param name="isMainActor">The player waits for the hero that was steered, so the screen tells the time as well.</param>
    /// <param name="colddown">In seconds.</param>
    public void enabledColdDown(bool isMainActor, int colddown)
    {
        mSprite.IsEnabled = true;
        (mColdDownTime, mEndTime, bMainActor, mIsStart) = (colddown, Clock.Time + colddown, isMainActor, true);
        ShowSeconds(colddown);
    }

    public void disabledColdDown()
    {
        mSprite.IsEnabled = false;
        mIsStart = false;
        mCdLabel.Show("");
    }

    public void setMainActor() => bMainActor = true;

    public void clearMainActor() => bMainActor = false;

    protected override void OnCreate() => screen = Object.GetInParents<UGUI_FightUI>();

    protected override void OnStep()
    {
        if (!mIsStart)
            return;
        var left = (float)(mEndTime - Clock.Time);
        if (left <= 0)
        {
            disabledColdDown();
            if (bMainActor)
                screen?.setRelifeText(-1);
            return;
        }

        fillAmount = left / mColdDownTime;
        ShowSeconds((int)(left + 1));
        if (bMainActor)
            screen?.setRelifeText((int)(left + 1));
    }

    private void ShowSeconds(int seconds) => mCdLabel.Show(seconds.ToString(CultureInfo.InvariantCulture));
}
