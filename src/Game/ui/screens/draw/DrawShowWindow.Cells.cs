/*
 * Fills the cells in which drawn rewards lie together, one cell for a single draw or one of a row
 * for ten. The show's routine starts showOneReward for each reward in turn, directly or after the
 * player leaves a hero; it reveals the cell, and Fill writes the reward into it. BeginShow hides
 * the cells beforehand, and they are reused from show to show, so Fill has to set or clear every
 * part.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The cells in which all lies together.
public partial class DrawShowWindow
{
    private const int MostStars = 6;

    public SceneObject mOnceResult = null!;
    public SceneObject mTenthResult = null!;
    public UGUI_BaseHeroTipsGrid mOnceElement = null!;
    public UGUI_BaseHeroTipsGrid[] mTenthElements = null!;

    /// <summary>What a single thing is good for.</summary>
    public Label mOnceAbout = null!;

    /// <summary>Sparkle around the cells of heroes.</summary>
    public SceneObject mOnceEffect = null!;
    public SceneObject[] mTenEffects = null!;
    public AudioSource mCardDrawItemAudio = null!;

    /// <summary>One for each cell of ten.</summary>
    public AudioSource[] mTenAudio = null!;

    /// <summary>Shows so many stars in a cell; one for which there is no room shows none.</summary>
    public void SetStart(UGUI_BaseHeroTipsGrid cell, int starsNum)
    {
        // Cells without a star grid or a star to copy are left alone.
        if (cell.mStarGrid is not { } grid || cell.mStarElement is not { } star)
            return;
        // Cleared before the count is checked, so a cell reused for a thing without stars loses
        // those of the last hero.
        UIManager.Instance.ClearNoActiveChildElment(grid);
        if (starsNum is < 1 or > MostStars)
            return;
        grid.SetActive(true);
        for (var i = 0; i < starsNum; i++)
            UIManager.Instance.AddChildElementByTemplete(star, $"{i}");
    }

    /// <summary>The cells are seen or make way.</summary>
    protected virtual void ShowResults(bool on)
    {
        mTenthResult.SetActive(on && IsTen);
        mOnceResult.SetActive(on && !IsTen);
    }

    /// <summary>
    /// Runs overlap among ten: the caller goes on after 0.5 seconds, while a cell waits 0.7. Two
    /// plain rewards in a row appear at about 0.7 and 1.2 seconds.
    /// </summary>
    private IEnumerator<Wait?> showOneReward(int nIdx)
    {
        ShowResults(true);
        var isLast = nIdx + 1 == mRewards.Count;
        // Must come before the check for room below, or a list longer than the cells would end
        // without giving the buttons back.
        if (isLast)
            ShowButtons();
        if (IsTen)
        {
            if (nIdx >= mTenthElements.Length)
                yield break;
            mTenAudio[nIdx].PlaySound(after: 0.35);
            yield return Wait.Seconds(0.7);
        }
        else
        {
            mCardDrawItemAudio.PlaySound();
        }

        var cell = IsTen ? mTenthElements[nIdx] : mOnceElement;
        cell.SetActive(true);
        Fill(cell, mRewards[nIdx]);
        (IsTen ? mTenEffects[nIdx] : mOnceEffect).SetActive(HeroAt(nIdx) is not null);
        TweenScale.Begin(cell.Object, 0.1f, Vector3.One).from = new Vector3(3);
        if (isLast)
            GuideStepBase.TryComplete("GuideStep1.TryCompleteStep10");
    }

    private void Fill(UGUI_BaseHeroTipsGrid cell, Reward reward)
    {
        // Only a hero card counts here. A hero turned into shards still sparkles, as HeroAt finds
        // them, but the cell shows the shards and their number, without stars.
        var hero = reward is NReward { Type: AttributeType.AT_Card } card ? CardTemplateSet.Instance.getCardTemplate(card.Value) : null;
        var look = RewardLook.Of(reward);
        cell.mIconImage.Show(look.Icon);
        // Frames count one higher than grades: a hero of grade 2 gets frame 3.
        cell.mBorderTextureImage.Show(ItemLook.FrameOf(hero is null ? look.Quality : GradeOf(hero) + 1));
        SetStart(cell, hero?.Star ?? 0);
        cell.name.Show(look.Name);
        mOnceAbout.Text = hero is null ? look.Description : "";
        cell.cardType.SetActive(look.IsPiece);
        cell.mLevelTextLabel.Show(hero is null ? $"x{look.Amount}" : "");
        cell.mQualification.SetActive(look.Aptitude is not null);
        if (look.Aptitude is { } grade)
            cell.mQualification.Show(HeroLook.AptitudeMarkOf(grade), isNativeSize: true);
        cell.mReward = reward;
        cell.needShowTips = true;
    }
}
