using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets the player choose equipment or artifacts, the least precious first.</summary>
public sealed class EquipSelectPanel : Component
{
    private const int Most = 5;

    public Label selectPanelTitle = null!;
    public RecycledList selectableEquipScroll = null!;
    public SceneObject selectPanelConfirmationButton = null!;

    private List<Item>? picked;
    private Action<List<Item>> then = static _ => { };

    /// <summary>Lets one be chosen, by a single press.</summary>
    public void ChooseOne(string title, IEnumerable<Item> all, Action<Item> then) => Show(title, all, null, items => then(items[0]));

    /// <param name="title">What is chosen.</param>
    /// <param name="all">What there is.</param>
    /// <param name="selected">What was chosen before; none lets the player choose a single one.</param>
    /// <param name="then">Hears what was chosen.</param>
    public void Show(string title, IEnumerable<Item> all, List<Item>? selected, Action<List<Item>> then)
    {
        this.then = then;
        picked = selected?.ToList();
        selectPanelTitle.Text = title;
        selectPanelConfirmationButton.SetActive(picked is not null);
        this.SetActive(true);
        UIManager.Instance.Fill(selectableEquipScroll, [.. all.OrderBy(static item => item.Quality)], (UGUI_SelectableEquip cell, Item item) => cell.Attach(item, picked));
    }

    public void ClickSelectItem(UGUI_SelectableEquip cell)
    {
        if (cell.ItemInfo is not { } item)
            return;
        if (picked is null)
        {
            Finish([item]);
            return;
        }

        if (picked.RemoveAll(other => other.Index == item.Index) == 0)
        {
            if (picked.Count >= Most)
            {
                Message.Instance.sendNotice($"You can only select up to {Most} gears at one time.");
                return;
            }

            picked.Add(item);
        }

        selectableEquipScroll.Refill();
    }

    public void ClickConfirmSelectionPanel() => Finish(picked ?? []);

    public void ClickCancelSelectionPanel() => this.SetActive(false);

    private void Finish(List<Item> items)
    {
        this.SetActive(false);
        then(items);
    }
}
