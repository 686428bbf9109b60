/*
 * Shows a list of items and hands the picked ones to a callback. Show takes the list, the limit
 * and the callback; onSelectJewelMater toggles a cell, and onClickEnsureSlect closes the page and
 * passes on the items. Closing without confirming calls nothing.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets the player pick what an artifact is fed.</summary>
public sealed class selMaterToEnChantPage : Component
{
    public RecycledList mScrollRect = null!;

    /// <summary>
    /// Places in food, in the order of picking; cells are reused while scrolling, so they can't
    /// hold the choice.
    /// </summary>
    private readonly List<int> picked = [];
    private List<Item> food = [];
    private int most;
    private Action<List<Item>> then = static _ => { };

    /// <param name="food">One by one.</param>
    /// <param name="most">How many can be picked.</param>
    /// <param name="then">Hears what was picked.</param>
    public void Show(List<Item> food, int most, Action<List<Item>> then)
    {
        (this.food, this.most, this.then) = (food, most, then);
        picked.Clear();
        this.SetActive(true);
        mScrollRect.Count = food.Count;
        mScrollRect.Fill = onItemScrollCallback;
        mScrollRect.Refill();
    }

    public void onSelectJewelMater(UGUI_ItemTipsGrid cell)
    {
        // Remove succeeds for an item already picked, which unpicks it; the limit counts only for
        // adding.
        if (!picked.Remove(cell.mIndex))
        {
            if (picked.Count >= most)
            {
                Message.Instance.sendNotice("No more slots.");
                return;
            }

            picked.Add(cell.mIndex);
        }

        mScrollRect.Refill();
    }

    public void onClickEnsureSlect()
    {
        if (picked.Count == 0)
        {
            Message.Instance.sendNotice("You have not selected any Vemt cells as enhancement materials.");
            return;
        }

        onClickClosePage();
        then([.. picked.Select(i => food[i])]);
    }

    public void onClickClosePage() => this.SetActive(false);

    /// <summary>
    /// A recycled cell may still show another item, so the texts and the mark are set even when
    /// empty or off.
    /// </summary>
    private void onItemScrollCallback(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_ItemTipsGrid>()!;
        var item = food[index];
        cell.Attach(item.ItemType, item.ID, item.Index);
        cell.mIndex = index;
        cell.mLifeText.Show(item.EnchantLevel > 0 ? $"Enhancement Level: {item.EnchantLevel}" : "");
        cell.SetDesc(item.EnchantLevel > 0 ? $"Refine Level: {item.RefiningLevel}" : "");
        cell.SetItemNumber($"Obtainable EXP: {item.HalidomExperience:N0}");
        cell.mSelect.SetActive(picked.Contains(index));
    }
}
