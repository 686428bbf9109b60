using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero on the page of a victory, whose experience grows before the player's eyes.</summary>
public sealed class UGUI_DungeonWinHeroGradeUpEffect : UGUI_BaseHeroTipsGrid
{
    public UGUI_ProgressBar mExpProgress = null!;
    public Label? expValueAdded;

    /// <summary>The mark of a new level, with a tween of its place and one of its alpha.</summary>
    public SceneObject? lvUp;
    public AudioSource? mLevelUpAudio;

    private bool isLvUpShowed;
    private int preLevel;
    private Card? card;

    /// <summary>Shows a hero; nothing for an unknown one.</summary>
    /// <param name="level">Counts for a hero that is not among the player's.</param>
    public void Attach(int cardID, int quality, int starnum, int level)
    {
        if (CardTemplateSet.Instance.getCardTemplate(cardID).ID < 0)
            return;
        Setup(cardID, quality: quality, star: starnum);
        card = ClientData.CardsData.GetCardByID(cardID);
        BeginAt(card?.Level ?? level);
        isLvUpShowed = false;
        SetLvUpInactive();
    }

    /// <summary>Shows the level from which the hero grows.</summary>
    public void BeginAt(int level)
    {
        preLevel = level;
        SetLevel(level);
    }

    public void SetLvUpInactive()
    {
        lvUp?.SetActive(false);
        if (lvUp?.Get<TweenAlpha>() is { } fade)
            fade.IsEnabled = false;
    }

    public void SetExpValueAdded(int value) => expValueAdded.Show($"EXP+{value:N0}");

    public void LvUpEffect()
    {
        SetLevel(++preLevel);
        if (isLvUpShowed)
            return;
        isLvUpShowed = true;
        mLevelUpAudio.PlaySound();
        lvUp?.SetActive(true);
        Restart(lvUp?.Get<TweenPosition>());
    }

    /// <summary>Lets the mark fade, once it has risen.</summary>
    public void ChangeLvUpAlpha() => Restart(lvUp?.Get<TweenAlpha>());

    /// <summary>Gets the grown hero anew.</summary>
    public void HeroLevelColorChangeEffect(int increasedLevel)
    {
        if (increasedLevel >= 1 && card is not null)
            ClientData.CardsData.getCard(card.Index, true);
    }

    public void SetLevelWithColor(int level, Color textColor, Color outlineColor)
    {
        if (mLevelTextLabel is not { } label)
            return;
        label.Text = $"{level}";
        (label.Color, label.OutlineColor) = (textColor, outlineColor);
    }

    private void OnProgressMax() => LvUpEffect();

    private static void Restart(Tween? tween)
    {
        if (tween is null)
            return;
        tween.ResetToBeginning();
        tween.IsEnabled = true;
    }
}
