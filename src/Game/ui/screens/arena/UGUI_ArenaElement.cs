using ClientCore;
using Engine;

namespace Game;

/// <summary>A rival in the arena, or somebody to pillage; each has buttons of its own.</summary>
public sealed class UGUI_ArenaElement : Component
{
    public Image mHeadIcon = null!;
    public Label mNameLabel = null!;
    public Label mLevelLabel = null!;

    /// <summary>The rank.</summary>
    public Label mPointLabel = null!;
    public Label mBattlePointLabel = null!;

    /// <summary>The heroes who defend.</summary>
    public Layout? mTeam;
    public SceneObject? mHero;
    public SceneObject? mHighButtons;
    public SceneObject? mLowButtons;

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
        mBattlePointLabel.Text = UIManager.Instance.getNumLagerLakh(team.BattlePoint);
        if (mTeam is null || mHero is null)
            return;
        mHero.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mTeam);
        foreach (var hero in team.Cards.Take(3))
            UIManager.Instance.AddChildElementByTemplete(mHero, $"{hero.ID}").Get<UGUI_BaseHeroTipsGrid>()!.Attach(hero);
    }

    /// <summary>The chosen head, else that of the first hero, else one that everybody may have.</summary>
    internal static Picture? HeadOf(Arena.Team team) => team is { HeadIconID: < 1, Cards: [var hero, ..] }
        ? UIManager.Instance.GetHeadSpriteByID(hero.ID, Global.HeroIconResourceDirectoryPrefix)
        : UIManager.Instance.GetHeadSprite(HeadNumber(team.HeadIconID), Global.HeroIconResourceDirectoryPrefix);

    /// <summary>Heads are chosen by the hero, and their pictures have numbers of their own.</summary>
    private static int HeadNumber(int id) => int.TryParse(CardTemplateSet.Instance.getCardTemplate(id).HeadUrl, out var head) ? head : id;
}
