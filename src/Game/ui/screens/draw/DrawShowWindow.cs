using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Shows what was drawn: something opens once for all of it, each hero comes out by themselves, and in the end all of it
/// lies there together. What opens, and where the hero stands, is up to each window.
/// </summary>
public abstract partial class DrawShowWindow : DrawWindow
{
    /// <summary>Until then a hero comes and greets, and nothing is told across the face.</summary>
    private const double GreetingTime = 2.2;

    public SceneObject mOnceAgainBtn = null!;
    public SceneObject mTenthAgainBtn = null!;
    public SceneObject mSkipBtn = null!;

    /// <summary>Takes the player on from a hero.</summary>
    public SceneObject mContinuePage = null!;
    public SceneObject mHeroInfoPage = null!;

    /// <summary>What the hero does in a team.</summary>
    public Label mHeroDefine = null!;
    public Label mHeroDuty = null!;
    public Image mHeroStar = null!;

    /// <summary>What decorates the page, by the hero's grade.</summary>
    public SceneObject[] mQualityObjects = null!;
    public Label mContinueHaveHeroText = null!;

    /// <summary>What was drawn, in the order in which it is shown.</summary>
    protected List<Reward> mRewards { get; private set; } = [];

    /// <summary>The grade of the best hero, or -1 when there is none.</summary>
    protected int BestGrade { get; private set; } = -1;

    /// <summary>The reward that is next.</summary>
    private int nIndex;
    private List<Reward.ConvertedInfo> mConvertedInfos = [];

    /// <summary>What became of a hero who was there already, while he is seen.</summary>
    private string? conversion;

    /// <summary>True where ten lie together.</summary>
    protected abstract bool IsTen { get; }

    /// <summary>Heroes alone are shown; the window tells of all else in its own way.</summary>
    protected virtual bool ShowsOnlyHeroes => false;

    public void onClickSkip()
    {
        if (GuideStepBase.Runs("GuideStep1"))
            Analytics.Instance?.AddEvent("Track7.3", "");
        StopRoutines();
        EndOpening();
        Run(showReward());
    }

    public void onClickContinuePage()
    {
        // It still opens.
        if (mSkipBtn.IsSwitchedOn)
            return;
        LeaveHero();
        Run(ShowCellAndGoOn());
    }

    /// <summary>The player can go on, or draw the same again.</summary>
    public abstract void ShowButtons();

    protected static int GradeOf(CardTemplate hero) => Card.GetCardAptitudeInt(hero.Qualifications);

    protected void BeginShow(List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        StopRoutines();
        if (!ShowsOnlyHeroes)
            Hold();
        (mRewards, mConvertedInfos, nIndex) = (rewards, convertedInfos, 0);
        BestGrade = Enumerable.Range(0, rewards.Count).Select(i => HeroAt(i) is { } hero ? GradeOf(hero) : -1).DefaultIfEmpty(-1).Max();
        mOnceElement.SetActive(false);
        foreach (var cell in mTenthElements)
            cell.SetActive(false);
        Run(rewards.Count == 0 ? LeaveNothing() : ShowsOnlyHeroes && BestGrade < 0 ? showReward() : showDrawReward());
    }

    /// <summary>Until <see cref="ShowButtons"/>, nobody leaves the show or draws again.</summary>
    protected abstract void Hold();

    /// <summary>Nothing of a show is seen.</summary>
    protected void HideShow()
    {
        ShowResults(false);
        mContinuePage.SetActive(false);
        mHeroInfoPage.SetActive(false);
        mSkipBtn.SetActive(false);
    }

    protected virtual void LeaveHero()
    {
        if (conversion is not null)
            Message.Instance.TakeBack(conversion);
        conversion = null;
        foreach (var decoration in mQualityObjects)
            decoration.SetActive(false);
        mContinuePage.SetActive(false);
        mHeroInfoPage.SetActive(false);
    }

    /// <summary>Lets something open, until the first reward can be seen.</summary>
    protected abstract IEnumerator<Wait?> Open();

    /// <summary>It is open, and all is quiet again.</summary>
    protected abstract void EndOpening();

    /// <summary>Lets a hero step forward and tells who it is.</summary>
    protected abstract void Present(CardTemplate hero, int grade);

    /// <summary>Ends the show of nothing.</summary>
    protected abstract void Leave();

    /// <summary>All rewards were shown.</summary>
    protected virtual void OnShown()
    {
    }

    private IEnumerator<Wait?> LeaveNothing()
    {
        yield return null;
        Log.Error("Data error");
        Leave();
    }

    private IEnumerator<Wait?> showDrawReward()
    {
        ShowResults(false);
        mSkipBtn.SetActive(true);
        for (var steps = Open(); steps.MoveNext();)
            yield return steps.Current;
        EndOpening();
        Run(showReward());
    }

    private IEnumerator<Wait?> showReward()
    {
        mSkipBtn.SetActive(false);
        for (; nIndex < mRewards.Count; nIndex++)
        {
            if (HeroAt(nIndex) is { } hero)
            {
                Run(showGetHero(hero));
                yield break;
            }

            if (ShowsOnlyHeroes)
                continue;
            Run(showOneReward(nIndex));
            yield return Wait.Seconds(0.5);
        }

        OnShown();
    }

    private IEnumerator<Wait?> ShowCellAndGoOn()
    {
        Run(showOneReward(nIndex));
        yield return Wait.Seconds(0.5);
        nIndex++;
        Run(showReward());
    }

    private IEnumerator<Wait?> showGetHero(CardTemplate hero)
    {
        ShowResults(false);
        mContinuePage.SetActive(true);
        mHeroInfoPage.SetActive(true);
        mHeroInfoPage.LocalScale = Vector3.Zero;
        TweenScale.Begin(mHeroInfoPage, 0.3f, Vector3.One);
        yield return null;

        var grade = GradeOf(hero);
        for (var i = 0; i < mQualityObjects.Length; i++)
            mQualityObjects[i].SetActive(i == grade);
        yield return Wait.Seconds(0.1);

        Present(hero, grade);
        mHeroStar.FitStars(hero.Star, isLarge: true);
        mHeroDefine.Text = Card.getSubTypeString(hero.SubType);
        mHeroDuty.Text = HeroLook.DutyOf(hero.SubType);
        mContinueHaveHeroText.Text = "";
        if (ConvertedAt(nIndex) is null || mRewards[nIndex] is not IReward shards)
            yield break;
        mContinueHaveHeroText.Text = $"Obtained {shards.ItemNum} Shards";
        var words = conversion = $"Converted to {shards.ItemNum} {hero.Name} Shards";
        yield return Wait.Seconds(GreetingTime);
        if (ReferenceEquals(words, conversion))
            Message.Instance.sendNotice(words);
    }

    /// <summary>The hero whom a reward brings, or who was there already and left shards.</summary>
    private CardTemplate? HeroAt(int index) =>
        mRewards[index] is NReward { Type: AttributeType.AT_Card } hero ? CardTemplateSet.Instance.getCardTemplate(hero.Value)
        : ConvertedAt(index) is { } converted ? CardTemplateSet.Instance.getCardTemplate(converted.CardID)
        : null;

    private Reward.ConvertedInfo? ConvertedAt(int index) => mConvertedInfos.Find(info => info.Index == index);
}
