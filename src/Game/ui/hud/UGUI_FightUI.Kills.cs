/*
 * Shows two banners: a picture for a hero's count of kills, and a line naming slayer and victim.
 * Names and head pictures are loaded once for each template id and kept in actorKillBannerInfo.
 * Both banners share one deadline, mKillBannerTime, so showing either prolongs the other, and
 * HideKillBanner must be polled to take them down.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Who struck down whom, where heroes come back.
public partial class UGUI_FightUI
{
    /// <summary>
    /// In seconds.
    /// </summary>
    private const double BannerTime = 3;
    private const float BannerGrowth = 0.5f;

    /// <summary>One picture for each time that a hero strikes down another; the last one stays.</summary>
    public List<Picture> mKillSpriteList = [];

    private Image honourBanner = null!;
    private SceneObject detailBanner = null!;
    private Label slayerText = null!;
    private SceneObject slayerImageParent = null!;
    private Image slayerImage = null!;
    private Image victimImage = null!;
    private double mKillBannerTime;

    /// <summary>The heroes of the lines so far, by template id.</summary>
    public Dictionary<int, ActorKillBannerInfo> actorKillBannerInfo { get; } = [];

    public void ShowHonourBanner(int nIdx)
    {
        // With five pictures, index 7 shows the fifth and -1 the first. The list must not be
        // empty, as Clamp throws when its upper bound is -1.
        honourBanner.Picture = mKillSpriteList[Math.Clamp(nIdx, 0, mKillSpriteList.Count - 1)];
        honourBanner.SetNativeSize();
        ShowBanner(honourBanner.Object, 1.5f);
    }

    public void CheckAndAddActorKillBannerInfo(ActorBase actor)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(actor.Info.ID);
        // A card without a head picture gets no entry, which ShowDetailBanner takes as the sign to
        // leave the line alone.
        if (row.HeadUrl is "" or "0" || actorKillBannerInfo.ContainsKey(actor.Info.ID))
            return;
        actorKillBannerInfo[actor.Info.ID] = new(row.Name, UIManager.Instance.LoadSimpleImageFromResource(HeroLook.Of(row).Head!));
    }

    /// <summary>Names who struck down whom; a hero without a picture leaves the line as it was.</summary>
    public void ShowDetailBanner(ActorBase deader, ActorBase killer)
    {
        // Set before the early returns, so a banner already up stays three more seconds even if
        // this kill brings no new line.
        mKillBannerTime = Clock.Time + BannerTime;
        CheckAndAddActorKillBannerInfo(deader);
        CheckAndAddActorKillBannerInfo(killer);
        if (actorKillBannerInfo.GetValueOrDefault(deader.Info.ID) is not { } victim)
            return;
        // May be missing for a killer that is no hero, such as a tower; the line then names the
        // side instead.
        var slayer = actorKillBannerInfo.GetValueOrDefault(killer.Info.ID);
        if (killer.IsHero && slayer is null)
            return;
        var (side, color) = killer.mType switch
        {
            ActorType.AT_Self or ActorType.AT_Friend or ActorType.AT_SelfTower => ("My Lineup", "lime"),
            ActorType.AT_Enemy or ActorType.AT_EnemyTower => ("Enemy Lineup", "red"),
            _ => ("", ""),
        };
        // Also guards the slayer's entry: a hero without one has returned above, so it is present
        // wherever isNamed is true. A tower of the enemy reads "Enemy Lineup" in red, without a
        // head.
        var isNamed = killer.IsHero && side.Length > 0;
        var subject = side.Length == 0 ? "" : $"<color={color}>{(isNamed ? slayer!.actorName : side)}</color>";
        slayerText.Text = $"{subject} killed {victim.actorName}";
        slayerImageParent.SetActive(isNamed);
        if (isNamed)
            Show(slayerImage, slayer!);
        Show(victimImage, victim);
        ShowBanner(detailBanner, 1);
    }

    public void HideKillBanner()
    {
        // Takes down both banners, since they share the deadline.
        if (Clock.Time > mKillBannerTime)
            HideBanners();
    }

    private void HideBanners()
    {
        honourBanner.SetActive(false);
        detailBanner.SetActive(false);
    }

    private void ShowBanner(SceneObject banner, float size)
    {
        mKillBannerTime = Clock.Time + BannerTime;
        banner.SetActive(true);
        var growth = TweenScale.Begin(banner, BannerGrowth, new Vector3(size));
        // Starts again from a tenth of the size, so a banner that is still up grows anew for the
        // next kill.
        growth.from = new Vector3(0.1f);
        growth.Easing = Easing.BounceIn;
        growth.ResetToBeginning();
    }

    private static void Show(Image head, ActorKillBannerInfo hero)
    {
        // The picture goes in first, because the native size is taken from it.
        head.Picture = hero.actorHead;
        head.SetNativeSize();
    }
}
