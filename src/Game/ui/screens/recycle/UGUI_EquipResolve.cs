/*
 * Splits several pieces of equipment in one go. Pieces come into the slots by hand or by
 * ClickResolveAutoAddition, both through SetAdditionEquips. RequestEquipResolve asks for the yield
 * of all, the preview shows it, and confirming sends one request per piece. Each answer adds to
 * resolveEquipRewards and starts the effect on its slot; CheckPromptRewards shows the sum when no
 * effect is left. The slots and selectedResolveEquips describe the same choice, except while an
 * effect runs.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>Takes up to five pieces of equipment apart at once.</summary>
public sealed partial class UGUI_EquipResolve : RecyclePage
{
    private const int Epic = 3;
    private const double EffectTime = 2;
    private const string NothingThere = "No idle equipment cells can be selected.";
    private const string NotEnough = "Not enough equipment, please select again.";

    private static readonly Refusals<SysError> refusals = new("System error.")
    {
        [E_NoEnoughMaterial] = NotEnough, [E_NoEnoughNum] = NotEnough, [E_NoEnoughResource] = NotEnough,
        [E_Cannot] = "The equipment cannot be split, please select again.",
    };

    public UGUI_EquipAddition[] additionEquips = null!;

    /// <summary>
    /// The pieces to be split, in the order in which they are asked about. A piece leaves this list
    /// as soon as its split succeeds, while its slot stays filled until the effect ends.
    /// </summary>
    private readonly List<Item> selectedResolveEquips = [];
    /// <summary>
    /// Gathers the rewards of single answers until they are shown as one sum.
    /// </summary>
    private readonly List<Reward> resolveEquipRewards = [];
    /// <summary>
    /// The slot pressed last, which gets the first new piece; null after an automatic fill.
    /// </summary>
    private UGUI_EquipAddition? tapped;

    /// <summary>
    /// Only untouched pieces can be split; grown ones belong to the reset page.
    /// </summary>
    private static IEnumerable<Item> Candidates => ClientData.BagData.equipList
        .Where(static i => i is { ItemType: not Item.Type.T_Halidom, IsUntouched: true });

    public void ClickEquipResolveAddition(UGUI_EquipAddition slot)
    {
        tapped = slot;
        if (Candidates.Any())
            Window.equipSelectPanel.Show("Equipment Selection", Candidates, selectedResolveEquips, SetAdditionEquips);
        else
            Message.Instance.sendNotice(NothingThere);
    }

    public void ClickEquipResolveRemove(UGUI_EquipAddition slot)
    {
        // Must come before the slot is emptied, because that sets its index to -1 and the piece
        // would no longer be found.
        selectedResolveEquips.RemoveAll(item => item.Index == slot.EquipIndex);
        slot.EmptyEquip();
    }

    /// <summary>Fills the empty places with what is missed least.</summary>
    public void ClickResolveAutoAddition()
    {
        var free = additionEquips.Length - selectedResolveEquips.Count;
        // Takes the lowest quality first; equal ones keep their bag order, as the sort is stable.
        // With 5 slots and 2 pieces chosen, free is 3 and up to 3 are added.
        List<Item> more = [.. Candidates.Where(item => !IsPlaced(item)).OrderBy(static item => item.Quality).Take(free)];
        if (more.Count == 0)
            Message.Instance.sendNotice(free == 0 ? "The equipment slot is full, cannot add." : NothingThere);
        // Forgets an earlier press, so the pieces fill the empty slots from the first one on.
        tapped = null;
        SetAdditionEquips([.. selectedResolveEquips, .. more]);
    }

    public void ClickRequestResolve()
    {
        if (selectedResolveEquips.Count == 0)
            Message.Instance.sendNotice("Please select the equipment you wish to split.");
        else if (selectedResolveEquips.Exists(static item => item.Quality >= Epic))
            Message.Instance.Ask("It includes epic and above quality equipment. Are you sure you want to split?", RequestEquipResolve);
        else
            RequestEquipResolve();
    }

    internal override void Clear()
    {
        selectedResolveEquips.Clear();
        resolveEquipRewards.Clear();
        foreach (var slot in additionEquips)
            slot.EmptyEquip();
    }

    private void RequestEquipResolve() => Client?.getEquipDeconstructInfo([.. selectedResolveEquips.Select(static item => item.Index)]);

    /// <summary>
    /// Compares the indices in the pending question with the present choice, order included. If 4
    /// and 7 were asked about and 4 and 9 are chosen now, the preview is not shown.
    /// </summary>
    [Hears]
    private void onGetEquipDeconstructInfo(List<Reward> rewards)
    {
        // Others may be chosen by now.
        if (Client?.Question is C2S_GetEquipDeconstructInfo { Indices: var asked } && !asked.SequenceEqual(selectedResolveEquips.Select(static item => item.Index)))
            return;
        Window.mFragRecyclePreviewPage.Show("Split Equipment", "Split the equipment to obtain the following items.", rewards, () =>
        {
            // One request for each piece, so the answers come one by one and OnEquipDeconstruct
            // has to gather them.
            foreach (var item in selectedResolveEquips)
                Client?.equipDeconstruct(item.Index);
        });
    }

    [Hears]
    private void OnEquipDeconstruct(int itemIndex, SysError result, List<Reward> rewards)
    {
        resolveEquipRewards.AddRange(rewards);
        // Without a success and a slot holding the piece there is no effect to wait for, so
        // rewards gathered earlier may be due right now.
        if (refusals.Tell(result) || Array.Find(additionEquips, slot => slot.EquipIndex == itemIndex) is not { } place)
        {
            CheckPromptRewards();
            return;
        }

        selectedResolveEquips.RemoveAll(item => item.Index == itemIndex);
        place.effect.SetActive(true);
        After(EffectTime, () =>
        {
            // The next piece may lie there by now.
            if (place.EquipIndex == itemIndex)
                place.EmptyEquip();
            // Checked after the slot is emptied; its own effect would otherwise still count as
            // running and hold the rewards back.
            CheckPromptRewards();
        });
    }

    /// <summary>What came together is shown together, once the last piece has gone.</summary>
    private void CheckPromptRewards()
    {
        // If two pieces are split and the first effect ends while the second still runs, nothing
        // is shown yet; the end of the second shows both yields together.
        if (resolveEquipRewards.Count == 0 || Array.Exists(additionEquips, static slot => slot.effect.IsActive))
            return;
        Message.Instance.SendGetRewardPrompt(Reward.Sum(resolveEquipRewards), type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_Resolve);
        resolveEquipRewards.Clear();
    }

    private bool IsPlaced(Item item) => Array.Exists(additionEquips, slot => slot.EquipIndex == item.Index);

    /// <summary>What stays chosen keeps its place; the first new piece comes where the player pressed.</summary>
    private void SetAdditionEquips(List<Item> batch)
    {
        selectedResolveEquips.Clear();
        selectedResolveEquips.AddRange(batch);
        // Also empties slots whose piece is already split but still shows its effect. Only pieces
        // of the batch then hold slots, which leaves room for the rest as long as the batch has no
        // more pieces than there are slots.
        foreach (var slot in additionEquips.Where(slot => !batch.Exists(item => item.Index == slot.EquipIndex)))
            slot.EmptyEquip();
        // With slots 4, -1, -1, the third one tapped and a batch of 4, 7, 9, piece 4 stays, 7 goes
        // to the third slot and 9 to the second, since the tapped slot is no longer empty.
        foreach (var item in batch.Where(item => !IsPlaced(item)).ToList())
            (tapped is { EquipIndex: -1 } ? tapped : additionEquips.First(static slot => slot.EquipIndex == -1)).AddEquip(item);
    }
}
