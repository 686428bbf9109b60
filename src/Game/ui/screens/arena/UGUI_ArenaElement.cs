using ClientCore;
using Engine;

namespace Game;

/// <summary>A rival in the arena, or somebody to pillage; each has buttons of its own.</summary>
public sealed class UGUI_ArenaElement : Component
{
    /// <summary>Whoever is no further away than this counts as the player's equal.</summary>
    private const int NearLevels = 5;

    public Image mHeadIcon = null!;
    public Label mNameLabel = null!;
    public Label mLevelLabel = null!;

    /// <summary>The rank, or the chance to find what is hunted.</summary>
    public Label mPointLabel = null!;
    public Label mBattlePointLabel = null!;

    /// <summary>The heroes who defend.</summary>
    public Layout? mTeam;
    public SceneObject? mHero;
    public SceneObject? mHighButtons;
    public SceneObject? mLowButtons;

    /// <summary>The button that begins the fight.</summary>
    public Image? mFightButton;

    /// <summary>How many sweeps there will be.</summary>
    public Label? mSweepLabel;

    /// <summary>The rival's place in the offer.</summary>
    public int Index { get; private set; }

    public Arena.Team? Team { get; private set; }

    public void Attach(Arena.Team team, int index)
    {
        (Team, Index) = (team, index);
        mHighButtons?.SetActive(false);
        mLowButtons?.SetActive(true);
        mHeadIcon.ShowPicture(HeadOf(team));
        mNameLabel.Text = Label.Plain(team.Name);
        mLevelLabel.Text = $"Lv.{team.Level}";
        mPointLabel.Text = $"{team.Rank + 1}";
        mBattlePointLabel.Text = $"{team.BattlePoint:N0}";
        ShowTeam(team.Cards);
    }

    /// <param name="points">The attempts that the player has to hunt.</param>
    public void Attach(PillageSystem.Target target, int points)
    {
        Index = target.Index;
        mHighButtons?.SetActive(target.IsRobot);
        mLowButtons?.SetActive(!target.IsRobot);
        mHeadIcon.ShowPicture(target.Cards is [var leader, ..] ? UIManager.Instance.GetHeadSpriteByID(leader.ID, Global.HeroIconResourceDirectoryPrefix) : null);
        mNameLabel.Text = Label.Plain(target.Name);
        mLevelLabel.Text = $"Lv.{target.Level}";
        mBattlePointLabel.Text = $"{target.Cards.Sum(static card => card.BattlePoint):N0}";
        mPointLabel.Text = (target.Level - (Global.player?.Level ?? 0)) switch
        {
            _ when target.IsRobot => "<color=#20ff93>Low chance</color>",
            > NearLevels => "<color=#ed20ff>High chance</color>",
            < -NearLevels => "<color=#20ff93>Low chance</color>",
            _ => "<color=#20c3ff>General chance</color>",
        };
        mSweepLabel.Show(points < 1 ? "Sweep" : $"Sweep x{Math.Min(points, UGUI_HuntingUI.MostSweeps)}");
        ShowTeam(target.Cards);
    }

    private void ShowTeam(List<Card> heroes) =>
        UIManager.Instance.Fill(mTeam, mHero, "hero", heroes.Take(3), static (UGUI_BaseHeroTipsGrid cell, Card hero) => cell.Attach(hero));

    /// <summary>The chosen head, else that of the first hero, else one that everybody may have.</summary>
    internal static Picture? HeadOf(Arena.Team team) => team is { HeadIconID: < 1, Cards: [var hero, ..] }
        ? UIManager.Instance.GetHeadSpriteByID(hero.ID, Global.HeroIconResourceDirectoryPrefix)
        : UIManager.Instance.GetHeadSprite(HeadNumber(team.HeadIconID), Global.HeroIconResourceDirectoryPrefix);

    /// <summary>Heads are chosen by the hero, and their pictures have numbers of their own.</summary>
    private static int HeadNumber(int id) => int.TryParse(CardTemplateSet.Instance.getCardTemplate(id).HeadUrl, out var head) ? head : id;
}
