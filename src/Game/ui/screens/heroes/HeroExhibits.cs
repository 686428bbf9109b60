using ClientCore;
using Engine;

namespace Game;

/// <summary>The windows about heroes, with heroes in them.</summary>
public sealed class HeroExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("HeroListingUI", static () => GameUpdate.Instance.Run(ShowList())),
    ];

    private static IEnumerator<Wait?> ShowList()
    {
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        var heroes = CardTemplateSet.Instance.Cards.Values.Where(static c => c is { IsHero: true, IsBoss: false }).ToList();
        List<Card> own = [.. heroes.Skip(18).Take(9).Select(MakeHero)];
        UIManager.Instance.OpenUIAsync("HeroListingUI", (_, window) =>
        {
            UGUI_HandBook.m_HandbookInfo = new Handbook
            {
                Cards = [.. heroes.Take(40).Select((row, i) => new Handbook.CardInfo { CardID = row.ID, Owned = i is >= 18 and < 27, ItemNum = 30, ItemNumOwned = i is 5 or 7 ? 34 : i * 7 % 30 })],
            };
            ((UGUI_HeroListingUI)window).OnGetCards(own);
        });
    }

    private static Card MakeHero(CardTemplate row, int i) =>
        new(new Card.MetaData { Index = i, ID = row.ID, Level = 40 - 3 * i, Star = 1 + i % 5, Quality = i * 5 % 21, BattlePoint = 4200 - 300 * i })
        {
            CanDo = i % 3 == 0 ? Card.CardCanDo.CCD_Upgrade : 0,
        };
}
