using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Covers the screen on the way to a map. Its bar takes its own time; the map is shown once it is there and the bar has
/// run through.
/// </summary>
public sealed partial class UGUI_LoadingUI : UGUI_UIBase
{
    private const int mImageCount = 5;

    // Nobody should wait for a bar when the map is there.
    private const float SecondsOfBar = 0.1f;
    private const float FadeTime = 0.3f;
    private const int AnyTip = -1;

    private Image mImage = null!;
    private Label mTipLabel = null!;
    private Image mProcessBar = null!;
    private Image mLight = null!;
    private string[] mTips = [];
    private double lastMoved;

    /// <summary>The bar has run through.</summary>
    public bool mIsFinish { get; private set; } = true;

    /// <summary>What the player's first guides or their record still have to tell before they can be anywhere.</summary>
    private static bool IsPlayerKnown => !GuideData.Instance.IsComplete(1) || Global.player is not null;

    /// <summary>Lets the bar begin.</summary>
    public void startProcessBar()
    {
        setProcessBar(0);
        mIsFinish = false;
        lastMoved = Clock.RealTime;
    }

    public void setProcessBar(float fPercent)
    {
        mProcessBar.FillAmount = fPercent;
        mLight.Object.LocalPosition = new Vector3(fPercent * 827 - 490, -230, 0);
    }

    protected override void OnEnable()
    {
        var random = Runtime.Random;
        mImage.Picture = Runtime.Single<Pictures>().Find($"LoadingImg/{random.Next(mImageCount)}");
        TweenAlpha.Begin(mImage.Object, FadeTime, 1).from = 0;
        if (mTips.Length < 2)
            mTips = Global.getSettingsData("loadingTips").Replace("\r", "").Replace("\"", "").Split('\n');

        // The first line is for real-time battles, and the last one is empty.
        mTipLabel.Text = mShowTipsIndex != AnyTip && mShowTipsIndex < mTips.Length ? mTips[mShowTipsIndex]
            : mTips.Length > 2 ? mTips[random.Next(1, mTips.Length - 1)]
            : "";
        if (Global.admob)
            NtModule.Instance?.admobHidden(false);
    }

    protected override void OnDisable()
    {
        mShowTipsIndex = AnyTip;
        if (Global.admob)
            NtModule.Instance?.admobHidden(true);
    }

    protected override void OnFrame()
    {
        if (mIsFinish)
            return;

        // Loading holds up whole frames, and nobody should wait for those twice.
        var percent = Math.Min(mProcessBar.FillAmount + (float)(Clock.RealTime - lastMoved) / SecondsOfBar, 1);
        lastMoved = Clock.RealTime;
        setProcessBar(percent);
        mIsFinish = percent >= 1 && Global.settingsLoaded && IsPlayerKnown;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The tip to show the next time; −1 for any.</summary>
        public int mShowTipsIndex = AnyTip;
    }
}
