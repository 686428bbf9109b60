using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The entrance of one hero.
public partial class UGUI_CardDrawResultUI
{
    private const int StarWidth = 41;
    private const int StarHeight = 40;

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

    private static HeroGate? Gate => Global.mMainCityDrawScene?.Get<HeroGate>();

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
        Run(Enter(grade, CardsOutputSet.Instance.GetCardOutput(hero.ID).ActorHeightOffset));
        mHeroName.Text = hero.Name;
        mHeroStar.Rect.Size = new Vector2(hero.Star * StarWidth, StarHeight);
        mHeroDefine.Text = Card.getSubTypeString(hero.SubType);
        mHeroQualification.OverridePicture = mQualificationSprs[grade];
        mHeroQualification.SetNativeSize();
        mContinueHaveHeroText.Text = "";
        if (ConvertedAt(mCurShowCount) is null || mCurRewards[mCurShowCount] is not IReward shards)
            yield break;
        mContinueHaveHeroText.Text = $"Obtained {shards.ItemNum} Shards";
        Message.Instance.sendNotice($"Converted to {shards.ItemNum} {hero.Name} Shards");
    }

    /// <summary>Heroes come when their models are loaded.</summary>
    private IEnumerator<Wait?> Enter(int grade, float height)
    {
        yield return Wait.Until(() => heroModleInUI.HeroObj is not null);
        if (Gate is { } gate && heroModleInUI.HeroObj is { } hero)
            gate.Run(gate.Enter(hero, grade, height));
    }

    private void LeaveHero()
    {
        Gate?.Darken();
        foreach (var decoration in mQualityObjects)
            decoration.SetActive(false);
        heroModleInUI.ClearModel();
        mContinuePage.SetActive(false);
        mHeroInfoPage.SetActive(false);
    }
}
