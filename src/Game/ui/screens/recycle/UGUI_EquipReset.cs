/*
 * Fits the shared reset flow to equipment. It supplies the price type, the texts and the items to
 * choose from, and sends the two requests. The two handlers pass the answers back to ShowPreview
 * and ShowResult in the base class, which compare the item index with the current choice.
 */
using ClientCore;
using static ClientCore.SysError;

namespace Game;

/// <summary>Makes a piece of equipment new again.</summary>
public sealed partial class UGUI_EquipReset : ResetPage
{
    private const string NotEnough = "Not enough equipment, please select again.";

    /// <summary>
    /// Three shortage codes share one text, since for the player each means choosing again.
    /// </summary>
    private static readonly Refusals<SysError> refusals = new("System error.")
    {
        [E_NoEnoughMaterial] = NotEnough, [E_NoEnoughNum] = NotEnough, [E_NoEnoughResource] = NotEnough,
        [E_Cannot] = "This equipment cannot be reset, Please select another one.",
    };

    protected override SystemPriceType PriceType => SystemPriceType.SPT_EquipReset;

    protected override int Explanation => 26;

    protected override (string Thing, string Title, string NothingThere, string Question) Words =>
        ("equipment", "Equipment Selection", "Only grown equipment in the bag can be reset. Take off what heroes wear first.",
            "The equipment you selected is epic or above. Are you sure you want to reset?");

    /// <summary>
    /// Artifacts lie in the same bag list but are reset on their own page, so they are filtered out
    /// here.
    /// </summary>
    protected override IEnumerable<Item> All => ClientData.BagData.equipList.Where(static i => i.ItemType != Item.Type.T_Halidom);

    protected override void AskWhatComesBack(int itemIndex) => Client?.getEquipResetInfo(itemIndex);

    /// <summary>
    /// Reached only through the confirm button of the preview.
    /// </summary>
    protected override void Reset(int itemIndex) => Client?.equipReset(itemIndex);

    [Hears]
    private void onGetEquipResetInfo(int itemIndex, List<Reward> rewards) => ShowPreview("Equipment Reset", itemIndex, rewards);

    [Hears]
    private void OnEquipReset(int itemIndex, SysError result, List<Reward> rewards) => ShowResult(refusals, itemIndex, result, rewards, "Equipment reset successfully.");
}
