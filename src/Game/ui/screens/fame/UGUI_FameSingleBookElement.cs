/*
 * Draws one stage of a gallery in either of two forms: Show fills the whole card with heroes,
 * state and buttons, while ShowStage fills only a heading and the bonus. Both end in ShowBonus.
 * KeyOf links the two: Show writes the key as the preview button's name, and the window finds a
 * gallery's stages by comparing keys with the name of the object clicked.
 */
using ClientCore;
using Engine;
using static ClientCore.HallOfFame;
using HeroSet = ClientCore.HallOfFame.Handbook;

namespace Game;

/// <summary>A gallery at one stage: its heroes, what they need, and what it brings.</summary>
public sealed class UGUI_FameSingleBookElement : Component
{
    private const string Inactive = "#857B6B";

    public Label mLevelText = null!;
    /// <summary>
    /// The parts that may be null are used by Show alone; ShowStage needs only the heading and the
    /// bonus grid.
    /// </summary>
    public Label? mDescText;
    public GridLayout? mHeroGrid;

    /// <summary>Copied for every hero.</summary>
    public SceneObject? mHeroElement;
    public GridLayout mAttriGrid = null!;

    /// <summary>Copied for every line of the bonus.</summary>
    public Label mAttriElement = null!;
    public Button? mActiveBtn;
    public SceneObject? mActived;
    public SceneObject? mUnActive;
    public Button? mPreviewBtn;

    /// <summary>
    /// Set by Show, not by ShowStage; the window sends it to activate the stage.
    /// </summary>
    public int mID { get; private set; }

    /// <summary>The same for all stages of a gallery.</summary>
    public static string KeyOf(HeroSet gallery) => string.Concat(gallery.Cards.Order());

    public void Show(HeroSet gallery)
    {
        mID = gallery.ID;
        mPreviewBtn?.Object.Name = KeyOf(gallery);
        mLevelText.Text = $"Fame Points: {gallery.Score:N0}";
        mDescText.Show(gallery.ActiveType == HandbookActiveType.HBAT_Star
            ? $"The following heroes' star level reaches {gallery.ActiveParam}"
            : $"The following prestige heroes' level reaches {gallery.ActiveParam}");
        UIManager.Instance.Fill(mHeroGrid, mHeroElement, "hero", gallery.Cards.Order(), (UGUI_FameHeroElement cell, int hero) => cell.Show(hero, gallery));
        // A stage that can't be activated also counts as active when no hero in CardsActived is
        // unmet, which holds for an empty list, too. Of the button, mActived and mUnActive,
        // exactly one is meant to show for each combination of the flags.
        var isActive = gallery.Actived || (!gallery.CanActive && gallery.CardsActived.Values.All(static isMet => isMet));
        mActiveBtn.SetActive(gallery is { CanActive: true, Actived: false });
        mActived?.SetActive(isActive);
        mUnActive?.SetActive(!isActive && !gallery.CanActive);
        ShowBonus(gallery, isBright: true);
    }

    /// <summary>Shows what a stage brings.</summary>
    public void ShowStage(HeroSet gallery)
    {
        mLevelText.Text = $"{gallery.Stage}-Stage Stat Bonus";
        ShowBonus(gallery, gallery.Actived);
    }

    private void ShowBonus(HeroSet gallery, bool isBright) =>
        UIManager.Instance.Fill(mAttriGrid, mAttriElement.Object, "attri", gallery.MagicAttributes, (Label line, KeyValuePair<MagicAttribute, int> bonus) =>
            line.Text = isBright ? UGUI_HallOfFameUI.LineOf(bonus.Key, bonus.Value) : $"<color={Inactive}>{UGUI_HallOfFameUI.TextOf(bonus.Key, bonus.Value)}</color>");
}
