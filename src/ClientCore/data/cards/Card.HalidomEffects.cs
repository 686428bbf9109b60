namespace ClientCore;

public partial class Card
{
    /// <summary>The text of this effect if one of the hero's artifacts has reached it, else an empty one.</summary>
    public static string getCardContainEffectID(Card card, int nID) =>
        Halidoms(card).SelectMany(ReachedEffects).FirstOrDefault(effect => effect.ID == nID)?.Effect ?? "";

    /// <summary>
    /// The highest effect that the hero's artifacts have reached, or -1. The second artifact counts only if its
    /// quality is higher than the first one's.
    /// </summary>
    public static int getCardContainedMaxEffectID(Card card, out string effectString)
    {
        var best = -1;
        var bestQuality = 0;
        effectString = "";
        foreach (var halidom in Halidoms(card))
        {
            if (halidom.Quality <= bestQuality)
                continue;
            bestQuality = halidom.Quality;
            foreach (var effect in ReachedEffects(halidom).Where(effect => effect.ID > best))
            {
                best = effect.ID;
                effectString = effect.Effect;
            }
        }
        return best;
    }

    private static IEnumerable<Item> Halidoms(Card card)
    {
        for (var slot = 4; slot <= 5; slot++)
        {
            if (card.Equipments.TryGetValue(slot, out var equipment) && equipment.item is { } halidom)
                yield return halidom;
        }
    }

    private static IEnumerable<HalidomEffectDisplay> ReachedEffects(Item halidom) =>
        (HalidomEffectDisplaySet.Instance.GetHalidomEffectByQuality(halidom.Quality) ?? [])
            .Where(effect => effect.Level <= halidom.RefiningLevel);
}
