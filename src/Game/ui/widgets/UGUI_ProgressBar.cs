using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Fills a bar before the player's eyes, also through several levels: each time it gets full and begins anew, it tells
/// its target "OnProgressMax".
/// </summary>
public sealed partial class UGUI_ProgressBar : Component
{
    private const double SamePage = 5;
    private const float QueuedTime = 0.3f;

    public Image mForeSprite = null!;

    private readonly Queue<ExpAddInfo> mInfo = [];
    private readonly TweenValue spriteTweenValue = new();
    private Card? mMyPlayCard;
    private Routine? refresh;
    private int mCycleCount;
    private float mCycleDruation;
    private float mEndPersent;
    private float mDruation;

    /// <summary>The seconds that the longest of the bars takes which were started together.</summary>
    public static float AnimationTotalTime => Runtime.Current.Single<Total>().Seconds;

    /// <summary>Who hears of every level; none need be there.</summary>
    public SceneObject? mSendMessageTarget;

    public bool IsPlayingAnimation { get; private set; }

    /// <summary>The share of the bar that is full.</summary>
    public float FillAmount
    {
        get;
        set
        {
            field = value;
            mForeSprite.FillAmount = Math.Clamp(value, 0, 1);
        }
    } = 1;

    /// <summary>Plays a gain, unless one is played already.</summary>
    /// <param name="cycleCount">How many levels are gained.</param>
    /// <param name="druation">The seconds of the last pass, and of the only pass before it.</param>
    /// <param name="cycleDruation">The seconds of a whole level where there are several.</param>
    public void PlayAnimation(float beginPersent, float endPersent, int cycleCount, float druation, float cycleDruation)
    {
        SetAnimationTotalTime(cycleCount, druation, cycleDruation);
        if (IsPlayingAnimation)
            return;
        IsPlayingAnimation = true;
        refresh?.Stop();
        (mCycleCount, mDruation, mCycleDruation) = (cycleCount, druation, cycleDruation);
        var begin = Math.Clamp(beginPersent, 0, 1);
        mEndPersent = Math.Clamp(endPersent, 0, 1);
        if (cycleCount < 1)
            PlayOnce(begin, mEndPersent, druation);
        else
            PlayOnce(begin, 1, cycleCount == 1 ? druation : (1 - begin) * cycleDruation);
    }

    /// <summary>Lets a gain follow those that are still played. After the last one the hero is asked for anew.</summary>
    public void onAddExpCureen(float addBeginPers, float addEndPers, int addNum, Card theCard)
    {
        mInfo.Enqueue(new ExpAddInfo(addBeginPers, addEndPers, addNum));
        mMyPlayCard = theCard;
    }

    /// <summary>Stops where it is and forgets what would follow.</summary>
    public void OnDesdrawAnimation()
    {
        spriteTweenValue.Stop();
        IsPlayingAnimation = false;
        mInfo.Clear();
        mMyPlayCard = null;
        refresh?.Stop();
    }

    protected override void OnCreate() => Runtime.Single<Total>().Seconds = 0;

    protected override void OnFrame()
    {
        if (spriteTweenValue.IsRun)
        {
            spriteTweenValue.Update();
            FillAmount = spriteTweenValue.Value;
            if (!spriteTweenValue.IsRun)
                OnEndOncePlay();
        }

        if (IsPlayingAnimation)
            return;
        if (mInfo.TryDequeue(out var next))
            PlayAnimation(next.mCuBegin, next.mCuEnd, next.mCylevel, QueuedTime, QueuedTime);
        else if (mMyPlayCard is not null && refresh is not { IsEnded: false })
            refresh = Run(shoudGetCard());
    }

    private void SetAnimationTotalTime(int count, float dura, float cycle)
    {
        // Through a single level both passes take the longer time.
        var seconds = dura + (count == 1 ? dura : count * cycle);
        var total = Runtime.Single<Total>();
        if (Clock.Time - total.LastStart > SamePage || total.Seconds < seconds)
            total.Seconds = seconds;
        total.LastStart = Clock.Time;
    }

    private void PlayOnce(float begin, float end, float druation)
    {
        spriteTweenValue.StartTween(begin, end, druation);
        mCycleCount--;
    }

    private void OnEndOncePlay()
    {
        if (mCycleCount < 0)
        {
            IsPlayingAnimation = false;
            return;
        }

        if (mCycleCount > 0)
            PlayOnce(0, 1, mCycleDruation);
        else
            PlayOnce(0, mEndPersent, mDruation);
        mSendMessageTarget.OrNone()?.Send("OnProgressMax");
    }

    private IEnumerator<Wait?> shoudGetCard()
    {
        yield return Wait.Seconds(0.5f);
        if (mMyPlayCard is { } card)
            ClientData.CardsData.getCard(card.Index, false);
        mMyPlayCard = null;
    }

    private sealed class Total
    {
        public float Seconds;
        public double LastStart;
    }
}
