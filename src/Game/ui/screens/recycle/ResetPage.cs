/*
 * Carries the steps shared by pages that reset one item for gems. The player picks a candidate,
 * ClickRequestReset has the subclass ask what would come back, and the subclass passes that answer
 * to ShowPreview. Confirming there calls Reset, whose answer ends in ShowResult. Picked ties these
 * steps together, since answers carry an item index that is compared with it.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Gives back for diamonds what a thing has taken.</summary>
public abstract class ResetPage : RecyclePage
{
    private const int Epic = 3;
    private const double EffectTime = 1.6;
    private const int UsualPrice = 50;

    /// <summary>Tells what comes back.</summary>
    public Label mResetDesc = null!;
    public SceneObject plus = null!;
    public Image icon = null!;
    public Image frame = null!;
    public Label itemName = null!;

    /// <summary>Seen while the thing is reset.</summary>
    public SceneObject effect = null!;
    public Label cost = null!;

    /// <summary>
    /// Null means that nothing is chosen, and then no answer matches, because a null index equals
    /// no number.
    /// </summary>
    protected Item? Picked { get; private set; }

    protected abstract SystemPriceType PriceType { get; }

    /// <summary>The row that tells what comes back.</summary>
    protected abstract int Explanation { get; }

    /// <summary>What the things are called.</summary>
    protected abstract (string Thing, string Title, string NothingThere, string Question) Words { get; }

    /// <summary>All things of the kind in the bag.</summary>
    protected abstract IEnumerable<Item> All { get; }

    /// <summary>
    /// Looked up at each use; a price type missing from the table costs 50.
    /// </summary>
    private int Price => Global.systemPrices.GetValueOrDefault(PriceType, UsualPrice);

    /// <summary>
    /// Untouched items are left out, as nothing was spent on them that could come back.
    /// </summary>
    private IEnumerable<Item> Candidates => All.Where(static i => !i.IsUntouched);

    public void ClickResetAddition()
    {
        if (Candidates.Any())
            Window.equipSelectPanel.ChooseOne(Words.Title, Candidates, Pick);
        else
            Message.Instance.sendNotice(Words.NothingThere);
    }

    public void ClickRequestReset()
    {
        // The checks run from a missing choice over the price to the quality, so the question for
        // quality 3 and above comes only when the gems suffice.
        if (Picked is not { } item)
            Message.Instance.sendNotice($"Please select the {Words.Thing} you wish to reset.");
        else if ((Global.player?.Gems ?? 0) < Price)
            BuyResourcesMessage.Instance.NoEnoughGems(null);
        else if (item.Quality < Epic)
            AskWhatComesBack(item.Index);
        else
            Message.Instance.Ask(Words.Question, () => AskWhatComesBack(item.Index));
    }

    internal override void Clear() => Pick(null);

    internal override void Show()
    {
        cost.Text = $"{Price:N0}";
        mResetDesc.Text = SystemExplainSet.Instance.getSystemExplain(Explanation).RuleContent;
    }

    protected abstract void AskWhatComesBack(int itemIndex);

    protected abstract void Reset(int itemIndex);

    protected void ShowPreview(string title, int itemIndex, List<Reward> rewards)
    {
        // Drops the answer when another item, or none, has been picked since the request.
        if (itemIndex == Picked?.Index)
            Window.mFragRecyclePreviewPage.Show(title, $"Reset the {Words.Thing} to obtain the following items.", rewards, () => Reset(itemIndex));
    }

    protected void ShowResult(Refusals<SysError> refusals, int itemIndex, SysError result, List<Reward> rewards, string done)
    {
        // A result that Tell reports ends here and leaves the item picked, so the player can try
        // again.
        if (refusals.Tell(result))
            return;
        var isShown = itemIndex == Picked?.Index;
        if (isShown)
        {
            // Cleared at once rather than after the effect: a second press finds nothing to reset,
            // and the delayed step can tell whether a new item was picked meanwhile.
            Picked = null;
            effect.SetActive(true);
        }

        // Only an item still on show has an effect to wait for; for another one the delay is 0.
        After(isShown ? EffectTime : 0, () =>
        {
            // The next one may be chosen by now.
            if (Picked is null)
                Pick(null);
            if (rewards.Count == 0)
                Message.Instance.sendNotice(done);
            else
                Message.Instance.SendGetRewardPrompt(rewards, type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_Reset);
        });
    }

    private void Pick(Item? item)
    {
        Picked = item;
        // Stops an effect still running for the item before, also when a new one is picked during
        // it.
        effect.SetActive(false);
        plus.SetActive(item is null);
        icon.Show(item is null ? null : ItemLook.IconOf(item.Template));
        frame.Show(item is null ? null : ItemLook.FrameOf(item.Quality));
        itemName.Text = item is null ? "" : Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Name);
    }
}
