using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells of growth that brought a skill or a star.</summary>
public sealed class UGUI_HeroGrowRequireSkill : UGUI_HeroGrowNormal
{
    private const float StarPause = 0.75f;

    public UGUI_SkillTipsGrid skillInfo = null!;

    /// <summary>A place for every star; none where a skill came with a new quality.</summary>
    public Image[] mStars = [];

    /// <summary>Shines where a star lights up.</summary>
    public SceneObject? mStarEffect;

    public void HeroEvolution(int skillID, Card.AttrChangeInfo info)
    {
        HeroEvolution(info);
        skillInfo.Attach(skillID);
    }

    /// <summary>Shows a new star.</summary>
    public void HeroRisesStar(Card.AttrChangeInfo wakenInfo)
    {
        if (!Begin(wakenInfo))
            return;
        var stars = card!.Star - StepsKnown(card, wakenInfo);
        mStarEffect?.SetActive(false);
        for (var i = 0; i < mStars.Length; i++)
        {
            if (i < stars)
                UIManager.Instance.ReductionImageColor(mStars[i]);
            else
                UIManager.Instance.FadeImageColor(mStars[i]);
        }

        if (stars < mStars.Length)
            Run(lightStar(mStars[stars]));
        var change = UGUI_HeroFragmentSource.mInfo?.Skills.Find(s => s.Star == stars + 1);
        skillInfo.SetActive(change is not null);
        if (change is not null)
            skillInfo.Attach(change.SrcSkillID, change.SkillID);
    }

    private IEnumerator<Wait?> lightStar(Image star)
    {
        // In the frame in which the panel opens, the row hasn't placed its stars yet.
        yield return null;
        mStarEffect?.Position = star.Object.Position;
        mStarEffect?.SetActive(true);
        yield return Wait.Seconds(StarPause);
        UIManager.Instance.ReductionImageColor(star);
    }
}
