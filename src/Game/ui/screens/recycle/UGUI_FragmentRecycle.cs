/*
 * Lets the player choose amounts of hero shards and exchange them together. The cell buttons go
 * through Choose, which keeps chosen within what is owned. onClickRecycle asks for the worth of
 * each chosen shard, ongetitemexchange adds up the answers, and the last one opens the preview.
 * Confirming sends the exchange, and itemEchange resets the page and shows the rewards. Changes to
 * the bag rebuild the list through getNewestFragItem.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>Trades the shards of heroes that the player doesn't need.</summary>
public sealed partial class UGUI_FragmentRecycle : RecyclePage
{
    private static readonly Refusals<SysError> refusals = new("Unknown error")
    {
        [E_NoEnoughGold] = "Not enough gold",
        [E_NoEnoughMaterial] = "Not enough materials. ",
        [E_NoEnoughLevel] = "Level Restriction",
    };

    public RecycledList mScrollRect = null!;
    public SceneObject mEmpty = null!;

    /// <summary>How many of each shard are traded.</summary>
    private readonly Dictionary<int, int> chosen = [];

    /// <summary>The same for those whose worth isn't known yet.</summary>
    private readonly Dictionary<int, int> mPreviewNeedDic = [];
    /// <summary>
    /// The shards in display order; each cell's mIndex points into this list, so list and cells
    /// must be refreshed together.
    /// </summary>
    private List<Item> mClientFragItems = [];
    private List<Reward> mPreviewRewards = [];

    /// <summary>All of them, or none.</summary>
    public void onClickFragment(UGUI_ItemTipsGrid cell) => Choose(cell, chosen.ContainsKey(ShardOf(cell).ID) ? 0 : int.MaxValue);

    /// <summary>
    /// An unchosen shard gives -1 here, which Choose raises to 0.
    /// </summary>
    public void onClickLess(UGUI_ItemTipsGrid cell) => Choose(cell, chosen.GetValueOrDefault(ShardOf(cell).ID) - 1);

    public void onClickMore(UGUI_ItemTipsGrid cell) => Choose(cell, chosen.GetValueOrDefault(ShardOf(cell).ID) + 1);

    public void onClickRecycle()
    {
        if (chosen.Count == 0)
        {
            Message.Instance.sendNotice("Please select the shards you wish to recycle.");
            return;
        }

        mPreviewRewards = [];
        mPreviewNeedDic.Clear();
        // All amounts are entered before the first question goes out; otherwise an early answer
        // could empty the dictionary and pass for the last one.
        foreach (var (id, num) in chosen)
            mPreviewNeedDic[id] = num;
        foreach (var id in chosen.Keys)
            ClientData.BagData.GetItemExchangeInfo(Item.Type.T_Fragment, id);
    }

    internal override void Clear()
    {
        chosen.Clear();
        mPreviewNeedDic.Clear();
    }

    internal override void Show() => getNewestFragItem();

    private Item ShardOf(UGUI_ItemTipsGrid cell) => mClientFragItems[cell.mIndex];

    private void Choose(UGUI_ItemTipsGrid cell, int num)
    {
        // What was asked about others is not shown any more.
        mPreviewNeedDic.Clear();
        var shard = ShardOf(cell);
        // With 35 owned, int.MaxValue becomes 35. An amount of 0 is removed rather than stored, so
        // chosen.Count tells whether anything is chosen.
        num = Math.Clamp(num, 0, shard.NumOwned);
        if (num == 0)
            chosen.Remove(shard.ID);
        else
            chosen[shard.ID] = num;
        mScrollRect.Refill();
    }

    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void getNewestFragItem()
    {
        // One entry per shard ID, by quality and then by ID, so the order stays steady when the
        // bag changes.
        mClientFragItems = [.. ClientData.BagData.fragmentList.DistinctBy(static i => i.ID).OrderBy(static i => i.Quality).ThenBy(static i => i.ID)];
        // A choice that the bag no longer covers is dropped, not lowered: 20 chosen with 12 left
        // becomes none.
        foreach (var id in chosen.Keys.Where(id => !mClientFragItems.Exists(i => i.ID == id && i.NumOwned >= chosen[id])).ToList())
            chosen.Remove(id);
        mEmpty.SetActive(mClientFragItems.Count == 0);
        mScrollRect.Count = mClientFragItems.Count;
        // Set anew with each list; it runs for a cell and a position, and reads the amounts at
        // that moment.
        mScrollRect.Fill = (obj, index) =>
        {
            var (cell, shard) = (obj.Get<UGUI_ItemTipsGrid>()!, mClientFragItems[index]);
            var num = chosen.GetValueOrDefault(shard.ID);
            cell.Attach(shard.ItemType, shard.ID, shard.Index);
            cell.mIndex = index;
            cell.SetItemNumber($"{num}/{shard.NumOwned}");
            cell.mSelect.SetActive(num > 0);
        };
        mScrollRect.Refill();
    }

    [Hears(nameof(ClientData.BagData.OnGetItemExchange))]
    private void ongetitemexchange(Item.Type itemType, int itemID, List<Reward> rewards)
    {
        // Skips answers that nobody waits for, such as those made stale by a changed choice, and
        // takes the amount out so that each shard counts once.
        if (!mPreviewNeedDic.Remove(itemID, out var num))
            return;
        // The answer gives the worth of one shard: 3 shards at 10 each add 30. Cards are left out
        // of the preview.
        mPreviewRewards = Reward.Sum([.. mPreviewRewards, .. Reward.Times(rewards.Where(static r => r.Type != AttributeType.AT_Card), num)]);
        if (mPreviewNeedDic.Count == 0)
            Window.mFragRecyclePreviewPage.Show("Recycle hero Shard", "Recycle the hero shard to obtain the following items.", mPreviewRewards,
                () => Client?.itemExchange(new() { [Item.Type.T_Fragment] = new(chosen) }));
    }

    [Hears(nameof(Client.OnItemExchange))]
    private void itemEchange(SysError result, List<Reward> rewards)
    {
        if (refusals.Tell(result))
            return;
        // The amounts are cleared first, so the rebuilt list shows 0 for each shard.
        Clear();
        getNewestFragItem();
        Message.Instance.SendGetRewardPrompt(rewards);
    }
}
