/*
 * Checks how the client's bag changes when the server sends item notices, and what its queries
 * then answer. Tests feed add and modify notices into a session stage, mostly through the Add
 * helper, and read the result from the shared ClientData.BagData. The constructor joins first and
 * then clears the bag, so counts rest on what the test itself adds.
 */
using ClientCore;
using static ClientCore.Item.Type;

namespace Game.Tests;

public sealed class BagTests : IDisposable
{
    private const int Sword = 1001002;
    private const int Cell = 6001000;
    private const int Splinter = 6001002;
    private const int SwordShard = 10010010;
    private const int Chest = 2001004;

    private readonly SessionStage game = new();
    private readonly ClientBagData bag;
    private int lastIndex;

    public BagTests()
    {
        game.Join();
        bag = ClientData.BagData;
        bag.ClearDataOnLogout();
    }

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("+3 +5", 8)]
    [InlineData("+3 -3", 0)]
    [InlineData("-3", 0)]
    [InlineData("+3 =7", 7)]
    [InlineData("+3 =0", 0)]
    [InlineData("=4", 0)]
    public void NoticesKeepAStackCurrent(string notices, int num)
    {
        foreach (var notice in notices.Split(' '))
        {
            // ItemIndex stays 1, so the notices address one stack. A signed number is a change and
            // int.Parse accepts its sign, while "=" sets the total: "+3 =7" ends at 7, not 10.
            // "=4" alone ends at 0, because modifying an unknown stack creates nothing.
            var info = new Item.ModifiedInfo { ItemType = T_Material, ItemID = SwordShard, ItemIndex = 1, ItemNum = int.Parse(notice.TrimStart('=')) };
            game.Receive(notice[0] == '=' ? new S2C_NotifyItemModified { Info = info } : new S2C_NotifyAddItem { Info = info });
        }

        Assert.Equal((num, num), (bag.GetStuffNumInBag(T_Material, SwordShard), bag.GetMaterialNumInBag(T_Material, SwordShard)));
        Assert.Equal(num > 0 ? 1 : 0, bag.GetAllItems().Count);
    }

    [Fact]
    public void APieceGrowsAsItIsTold()
    {
        var sword = Add(T_MainWeapon, Sword);
        game.Receive(new S2C_NotifyItemModified
        {
            Info = { ItemType = T_MainWeapon, ItemID = Sword, ItemIndex = sword.Index, ItemNum = 1, EnchantLevel = 5, RefiningLevel = 3, Star = 2, Experience = 7 },
        });
        // Reads the object that Add returned before the notice came, so the piece must be updated
        // in place rather than replaced.
        Assert.Equal((5, 3, 2, 7), (sword.EnchantLevel, sword.RefiningLevel, sword.Star, sword.Experience));
    }

    [Fact]
    public void AnArtifactThatHasGrownIsNoFood()
    {
        var (eater, plain) = (Add(T_Halidom, Cell), Add(T_Halidom, Cell));
        Add(T_Halidom, Cell, enchant: 2);
        // The eater itself and the piece enchanted to 2 are both left out, which leaves only the
        // plain one.
        Assert.Equal([plain], ArtifactFood.For(eater, 5));
    }

    [Fact]
    public void ManyNoticesAreToldOnceAndEveryStackKnowsTheTotal()
    {
        var told = 0;
        bag.OnBagDataChanged += () => told++;
        var (first, second) = (Add(T_Material, 30010, 4), Add(T_Material, 30010, 3));
        // The change event waits for time to pass, so two additions raise it once. Both stacks
        // then report 4 + 3 = 7 owned.
        game.Runtime.Advance(0.1);
        Assert.Equal((1, 7, 7), (told, first.NumOwned, second.NumOwned));
    }

    [Fact]
    public void QuestionsAboutTheBagCountWhatTheyName()
    {
        var (cell, shard) = (Add(T_Halidom, Cell), Add(T_Material, SwordShard, 12));
        Add(T_Halidom, Splinter, 5);
        Add(T_Fragment, 1001024, 6);
        Add(T_Experience, 1001001, 7);
        var (plain, trained) = (Add(T_MainWeapon, Sword), Add(T_MainWeapon, Sword));
        trained.Experience = 1;
        var (rough, refined, sameAsRough) = (Add(T_Jewel, 11), Add(T_Jewel, 11, refining: 1), Add(T_Jewel, 21));

        Assert.Equal([cell], bag.GetFinalHalidoms());
        Assert.Equal([shard], bag.GetEquipFragment());
        Assert.Equal([plain, trained], bag.GetEquipListInBag(T_MainWeapon, Sword));
        // Neither the piece named by index nor a trained one counts as a spare. Leaving out plain
        // leaves only the trained sword, giving 0; leaving out trained leaves plain, giving 1.
        Assert.Equal([0, 1], [OwnedItems.SparesOf(plain.Template, plain.Index), OwnedItems.SparesOf(plain.Template, trained.Index)]);
        Assert.Equal((2, 1, true, false), (bag.GetEquipNumInBag(T_MainWeapon, Sword), bag.GetEquipNoTrain(T_MainWeapon, Sword),
            bag.IsEquipInBag(T_Halidom, Cell), bag.IsEquipInBag(T_Material, SwordShard)));
        Assert.Equal((6, 7), (bag.GetHeroFragNumInBag(T_Fragment, 1001024), bag.GetExperienceNumInBag(T_Experience, 1001001)));
        Assert.Same(trained, bag.GetEquipInBagByIndex(T_MainWeapon, Sword, trained.Index));
        Assert.Same(refined, bag.getJewelByQualityAndRefine(1, 1));
        // Jewels 11 and 21 both answer to quality 1, so with rough excluded the search still finds
        // the other unrefined one. In the next check the sole refined jewel is excluded, and the
        // result is null.
        Assert.Same(sameAsRough, bag.getJewelByQualityAndRefineWhitoutList(1, 0, [rough]));
        Assert.Null(bag.getJewelByQualityAndRefineWhitoutList(1, 1, [refined]));
    }

    [Theory]
    [InlineData(T_Material, SwordShard, 9, false)]
    [InlineData(T_Material, SwordShard, 10, true)]
    [InlineData(T_Fragment, 1001024, 10, false)]
    [InlineData(T_Lottery, 2001002, 1, true)]
    [InlineData(T_LotteryKey, Chest, 1, false)]
    public void TheBagTellsWhetherSomethingCanBeOpenedOrCombined(Item.Type type, int id, int num, bool can)
    {
        // Only materials and fragments get a combine threshold, here 10: nine shards fall short
        // and ten suffice, yet ten hero fragments still do not count.
        Add(type, id, num, needs: type is T_Material or T_Fragment ? 10 : 0);
        Assert.Equal(can, bag.checkIfHasLotteryCanOpen());
    }

    [Fact]
    public void TwentyPiecesOfEquipmentAreTooMany()
    {
        // Starts as null because Assert.False also fails on null, which proves that the event was
        // raised. The artifact is the twentieth item but does not count; the shoe makes 19 + 1 =
        // 20 and tips the answer.
        bool? isTooMuch = null;
        bag.OnNotifyEquipRecycle += need => isTooMuch = need;
        for (var i = 0; i < 19; i++)
            Add(T_MainWeapon, Sword);
        Add(T_Halidom, Cell);
        Assert.False(isTooMuch);
        Add(T_Shoe, 4001001);
        Assert.True(isTooMuch);
    }

    /// <summary>
    /// Takes a fresh index for each call, so equal items become separate entries, and returns the
    /// bag's own object, which tests may change directly.
    /// </summary>
    private Item Add(Item.Type type, int id, int num = 1, int enchant = 0, int refining = 0, int needs = 0)
    {
        game.Receive(new S2C_NotifyAddItem
        {
            Info = { ItemType = type, ItemID = id, ItemIndex = ++lastIndex, ItemNum = num, EnchantLevel = enchant, RefiningLevel = refining, CombineNeedNum = needs },
        });
        return bag.GetItemInBagByIndex(lastIndex)!;
    }
}
