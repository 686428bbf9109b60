/*
 * Lists the effects that go with an artifact's quality and lets the player preview them on the
 * selected hero's model. Ask rebuilds the list, with one UGUI_HaloCell per effect, and marks the
 * one stored for the hero; onClickEffect previews the pressed cell's effect and stores it once the
 * refine level suffices. The choice is kept per hero ID in Global.cardHalidomEffectDictionary,
 * which both methods use.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The light that an artifact puts under its hero: pressed to see it, and chosen once the artifact is refined enough.</summary>
public sealed class UGUI_HalidomEffect : ArtifactPage
{
    private const int FirstQuality = 4;

    public UGUI_HeroModelTexture heroModleInUI = null!;
    public Label mLockText = null!;
    public GridLayout mGrid = null!;

    /// <summary>Copied for every effect.</summary>
    public SceneObject mElement = null!;

    internal override bool CoversHead => true;

    private static Card? Hero => UGUI_ItemDetailUI.curSelectCard;

    public override bool Suits(Item piece) => base.Suits(piece) && piece.Quality >= FirstQuality;

    public override void Ask(Item piece)
    {
        mLockText.Text = "";
        mElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        foreach (var effect in HalidomEffectDisplaySet.Instance.GetHalidomEffectByQuality(piece.Quality) ?? [])
            UIManager.Instance.AddChildElementByTemplete(mElement, $"effect{effect.ID}").Get<UGUI_HaloCell>()!.Attach(effect, piece.RefiningLevel >= effect.Level);
        Pages.Show(this);
        if (Hero is not { } hero)
            return;
        heroModleInUI.LoadHeroModle(hero);
        Mark(Global.cardHalidomEffectDictionary.GetValueOrDefault(hero.ID, -1));
    }

    public void onClickEffect(UGUI_HaloCell cell)
    {
        if (Hero is not { } hero || cell.Effect is not { } effect)
            return;
        heroModleInUI.showHeroEffectPreview(effect.Effect);
        // The mark follows the press even for an effect that is still locked; what is stored
        // changes only below, so the next Ask marks the stored one again.
        Mark(effect.ID);
        // Without a piece the comparison with null is false, so the effect counts as locked.
        var isReached = Piece?.RefiningLevel >= effect.Level;
        mLockText.Text = isReached ? "" : $"Unlocks at Refine Level: {effect.Level}";
        if (!isReached)
            return;
        Global.cardHalidomEffectDictionary[hero.ID] = effect.ID;
        GameUpdate.Instance.SaveCardHalidomEffectSettings();
    }

    protected override void OnDisable() => heroModleInUI.ClearModel();

    private void Mark(int chosen)
    {
        foreach (var cell in mGrid.Object.GetInChildren<UGUI_HaloCell>())
            cell.mSelected.SetActive(cell.Effect?.ID == chosen);
    }
}
