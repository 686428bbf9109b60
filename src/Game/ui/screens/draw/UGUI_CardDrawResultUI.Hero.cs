using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The entrance of one hero.
public partial class UGUI_CardDrawResultUI
{
    public SceneObject mHeroInfoPage = null!;
    public Label mHeroName = null!;

    /// <summary>What the hero does in a team.</summary>
    public Label mHeroDefine = null!;
    public Image mHeroStar = null!;
    public Image mHeroQualification = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;

    /// <summary>What decorates the page, by the hero's grade.</summary>
    public SceneObject[] mQualityObjects = null!;
    public Label mContinueHaveHeroText = null!;
    public UGUI_HeroModleInUI heroModleInUI = null!;

    private Routine? entrance;

    private static HeroGate? Gate => Global.mMainCityDrawScene?.Get<HeroGate>();

    private void Present(CardTemplate hero) => entrance = Run(showGetHero(hero));

    private IEnumerator<Wait?> showGetHero(CardTemplate hero)
    {
        mMainPage.SetActive(false);
        mContinuePage.SetActive(true);
        mHeroInfoPage.SetActive(true);
        mHeroInfoPage.LocalScale = Vector3.Zero;
        TweenScale.Begin(mHeroInfoPage, 0.3f, Vector3.One);
        yield return null;

        var grade = GradeOf(hero);
        for (var i = 0; i < mQualityObjects.Length; i++)
            mQualityObjects[i].SetActive(i == grade);
        yield return Wait.Seconds(0.1);

        heroModleInUI.LoadHeroModle(hero.ID, true, true);
        mHeroName.Text = hero.Name;
        mHeroStar.FitStars(hero.Star, isLarge: true);
        mHeroDefine.Text = Card.getSubTypeString(hero.SubType);
        mHeroQualification.ShowOneOf(mQualificationSprs, grade, isNativeSize: true);
        mContinueHaveHeroText.Text = "";
        if (ConvertedAt(mCurShowCount) is not null && mCurRewards[mCurShowCount] is IReward shards)
        {
            mContinueHaveHeroText.Text = $"Obtained {shards.ItemNum} Shards";
            Message.Instance.sendNotice($"Converted to {shards.ItemNum} {hero.Name} Shards");
        }

        yield return Wait.Until(() => heroModleInUI.HeroObj is not null);
        if (Gate is { } gate && heroModleInUI.HeroObj is { } figure)
            gate.Run(gate.Enter(figure, grade, CardsOutputSet.Instance.GetCardOutput(hero.ID).ActorHeightOffset));
    }

    private void LeaveHero()
    {
        Stop(entrance);
        Gate?.Darken();
        foreach (var decoration in mQualityObjects)
            decoration.SetActive(false);
        heroModleInUI.ClearModel();
        mContinuePage.SetActive(false);
        mHeroInfoPage.SetActive(false);
    }
}
