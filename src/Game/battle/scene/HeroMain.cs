/*
 * Asks for the player's cards on start and, when they come, sets one turned and scaled hero model
 * on each place as far as the cards reach.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Lines up heroes of the player: those of a list that was kept for it, else the first ones.</summary>
public sealed partial class HeroMain : Component
{
    private const float Size = 1.3f;

    /// <summary>Where they stand, in order.</summary>
    public List<SceneObject> createPoint = [];

    private readonly Scope asking = new();

    protected override void OnStart()
    {
        Scope.Add(asking);
        // Listening begins before the request, so that an answer given at once is heard too.
        Listen(asking);
        ClientData.CardsData.getCards(false);
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    public void LineUp(List<Card> cards)
    {
        // One answer is enough: a later card list would put a second hero on each place.
        asking.Dispose();
        var known = cards.Where(static card => CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl.Length > 0).ToList();
        // Entries that are no number or name no known card drop out; the order of the file stays.
        var chosen = (PlayerFile.Read("_LocalTeam.txt") ?? "").Split('|')
            .Select(entry => int.TryParse(entry, CultureInfo.InvariantCulture, out var id) ? known.Find(card => card.ID == id) : null)
            .OfType<Card>().ToList();
        // The shorter list sets the end: 3 places and 5 cards show 3 heroes.
        foreach (var (place, card) in createPoint.Zip(chosen.Count > 0 ? chosen : known))
        {
            var view = place.Add(new UGUI_HeroModleInUI { mHeroAnchor = new SceneObject("hero", place), mHeroInitRotation = new Vector3(0, 180, 0) });
            view.setScale(Size);
            view.LoadHeroModle(card.ID, true, true);
        }
    }
}
