/*
 * Shows components in the gallery by cloning their templates out of one package resource and
 * filling them with made-up data. The first entry runs Show, which opens the resource once and
 * adds a filled copy for each sample; the second opens a copy of its own and starts the rule page
 * in it.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>What scripts and templates may use, and no window of the game shows by itself.</summary>
public sealed class PieceExhibits : IExhibits
{
    private const int Hero = 100021;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("pieces", static () => LiveWindow.WithTables(Show)),
        LiveWindow.Exhibit("pieces rule", static () => LiveWindow.WithTables(static () => First<UGUI_RuleDescriptionPage>(Open()).Open((int)SystemExplainType.EP_MineExplo))),
    ];

    private static void Show()
    {
        var pieces = Open();
        // Four heroes with ids 100021 to 100024 have 0, 1, 30 and 50 of 50 shards: none, one, some
        // and all.
        foreach (var (i, shards) in new[] { 0, 1, 30, 50 }.Index())
            Add<UGUI_HandBookItem>().Attach(HandBookHero.Of(new Handbook.CardInfo { CardID = Hero + i, ItemNum = 50, ItemNumOwned = shards }));
        foreach (var id in new[] { 30001, 30011, 10010030 })
            Add<UGUI_MaterialTipsGrid>().Attach(new MaterialInfo { ItemType = Item.Type.T_Material, ItemID = id });
        // Goes into the shared card data of the client, and stays there after Show returns.
        ClientData.CardsData.Cards.Add(new Card(new Card.MetaData { ID = Hero, Quality = 3 }));
        Add<UGUI_HeroCombinationBrief>().SetCombinationInfo(new CardRelation
        {
            Name = "First Watch", AttrType = MagicAttribute.MA_Life, AttrMaxValue = 600, Cards = new() { [Hero] = true, [100024] = false }
        });
        Add<UGUI_HeroCombinationBrief>().SetCombinationInfo(new EquipSystem.RelationInfo
        {
            Name = "Old Friends", Enabled = true, ItemType = Item.Type.T_MainWeapon, ItemID = 1001003, Attributes = new() { [MagicAttribute.MA_Attack] = 250 },
        });

        // Clones the object that holds the first T, and returns the T of the clone; the template
        // itself stays unfilled.
        T Add<T>() where T : Component => UIManager.Instance.AddChildElementByTemplete(First<T>(pieces).Object).Get<T>()!;
    }

    /// <summary>
    /// Looks at inactive objects too, and throws if there is no T.
    /// </summary>
    private static T First<T>(SceneObject pieces) where T : class => pieces.GetInChildren<T>(withInactive: true).First();

    private static SceneObject Open() => Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/gallery/pieces")!.Clone(CanvasRoot.Current.Object);
}
