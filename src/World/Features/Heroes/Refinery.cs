/*
 * Raises a hero's aptitude step by step for a price, and adds a share to all his values for each
 * step made. The card itself keeps the progress in RefiningLevel and Qualifications; LevelOf turns
 * the former into a count of steps, on which bonus, price, refund and next step all depend.
 * Describe shows the coming step, Refine pays for it and applies it, and Arrive works the aptitude
 * out again from the tables.
 */
using ClientCore;

namespace World;

/// <summary>Heroes whose aptitude grows. Only some can be refined.</summary>
public sealed class Refinery(Resident player) : Feature(player), IStrengthens, IGivesBack
{
    /// <summary>What a refinement adds to the hero's values, in ten thousandths.</summary>
    private const int BonusOfALevel = 100;

    /// <summary>
    /// The entry at index n leads from n refinements to n + 1, so Take(n) gives the steps already
    /// made.
    /// </summary>
    private List<GrowthTable.Refinement> Levels => World.Content.Get<GrowthTable>("growth").Refinements;

    public void Strengthen(Card hero, Strength strength) => strength.AddToAll(BonusOf(hero));

    public IEnumerable<Reward> SpentOn(Card hero) => Levels.Take(LevelOf(hero)).SelectMany(step => step.Price);

    /// <summary>A hero may have another aptitude in the tables than when he was kept.</summary>
    internal void Arrive() => State.Cards.ForEach(hero => hero.Qualifications = MathF.Round(
        CardTemplateSet.Instance.getCardTemplate(hero.ID).Qualifications + Levels.Take(LevelOf(hero)).Sum(static step => step.Aptitude), 2));

    /// <summary>Tells of heroes whom the player doesn't have, too.</summary>
    private S2C_GetCardRefiningInfo Describe(C2S_GetCardRefiningInfo request)
    {
        // This is the answer for a hero who is unknown or has no further step; IsMax stays true
        // unless a next step replaces the whole Info below.
        S2C_GetCardRefiningInfo reply = new() { Info = { CardID = request.CardID, IsMax = true } };
        if ((State.FindHero(request.CardID) ?? Unknown(request.CardID)) is not { } hero)
            return reply;
        var bonus = BonusOf(hero);
        Card.AttrChangeInfo change = new() { SrcLife = bonus, SrcAttack = bonus, SrcPhysicsDefense = bonus, SrcMagicDefense = bonus };
        reply.Info.ChangeInfo = change;
        if (NextOf(hero) is not { } next)
            return reply;
        // One more step adds the same to each value: after two steps the bonus goes from 200 to
        // 300.
        change.DstLife = change.DstAttack = change.DstPhysicsDefense = change.DstMagicDefense = bonus + BonusOfALevel;
        reply.Info = new CardRefinery.Info
        {
            CardID = hero.ID,
            CanRefining = Player.CanPay(next.Price),
            Gold = next.Price.OfType<NReward>().Sum(price => price.Value),
            Materials = [.. next.Price.OfType<IReward>().Select(Player.Describe)],
            RefiningPreviewInfo = new() { [AptitudeAfter(hero, next)] = 1 },
            ChangeInfo = change
        };
        return reply;
    }

    private S2C_CardRefining Refine(C2S_CardRefining request)
    {
        S2C_CardRefining reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (NextOf(hero) is not { } next)
            reply.Result = SysError.E_Cannot;
        else if ((reply.Result = Player.Pay(next.Price)) == SysError.E_Ok)
        {
            // The aptitude has to be read before Grow changes the card, and again after it.
            reply.PreQualifications = hero.Qualifications;
            reply.Info = Player.Grow(hero, card =>
            {
                card.Qualifications = AptitudeAfter(card, next);
                card.RefiningLevel++;
            });
            reply.CurQualifications = hero.Qualifications;
        }
        return reply;
    }

    /// <summary>Rounded, or five fifths would fall short of the next grade.</summary>
    private static float AptitudeAfter(Card hero, GrowthTable.Refinement next) => MathF.Round(hero.Qualifications + next.Aptitude, 2);

    private static int BonusOf(Card hero) => BonusOfALevel * LevelOf(hero);

    /// <summary>
    /// Counts from the hero's starting level in the tables: one who starts at 2 and stands at 5 has
    /// made three steps.
    /// </summary>
    private static int LevelOf(Card hero) => hero.RefiningLevel - CardTemplateSet.Instance.getCardTemplate(hero.ID).RefiningLevel;

    private static Card? Unknown(int cardID) => CardsRefineSet.Instance.CardsCanRefineList.Contains(cardID) ? HeroBook.Make(cardID, 1) : null;

    /// <summary>
    /// Null both for a hero who can't be refined and for one who has made the last step; callers
    /// treat the two alike.
    /// </summary>
    private GrowthTable.Refinement? NextOf(Card hero) =>
        CardsRefineSet.Instance.CardsCanRefineList.Contains(hero.ID) ? Levels.ElementAtOrDefault(LevelOf(hero)) : null;
}
