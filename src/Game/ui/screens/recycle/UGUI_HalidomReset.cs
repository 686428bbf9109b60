/*
 * Fits the shared reset flow to artifacts, with their own price type, texts, source of items and
 * pair of requests. ClickRequestReset in the base class leads to getHalidomResetInfo, and a
 * confirmed preview to halidomReset. The handlers hand both answers back to the base class, which
 * decides by item index whether they still concern the picked artifact.
 */
using ClientCore;
using static ClientCore.SysError;

namespace Game;

/// <summary>Makes an artifact new again.</summary>
public sealed partial class UGUI_HalidomReset : ResetPage
{
    private const string NotEnough = "Not enough Vemt cells, please select again.";

    /// <summary>
    /// Codes without an entry of their own are left to the general text given to the constructor.
    /// </summary>
    private static readonly Refusals<SysError> refusals = new("System error.")
    {
        [E_NoEnoughMaterial] = NotEnough, [E_NoEnoughNum] = NotEnough, [E_NoEnoughResource] = NotEnough,
        [E_Cannot] = "The Vemt cell cannot be reset, please select again.",
    };

    protected override SystemPriceType PriceType => SystemPriceType.SPT_HalidomReset;

    protected override int Explanation => 27;

    protected override (string Thing, string Title, string NothingThere, string Question) Words =>
        ("Vemt cell", "Vemt Cell Selection", "Only grown Vemt cells in the bag can be reset. Take off what heroes wear first.",
            "The Vemt cells you selected are epic or above. Are you sure you want to reset?");

    /// <summary>
    /// The base class narrows this further to artifacts that are no longer untouched.
    /// </summary>
    protected override IEnumerable<Item> All => ClientData.BagData.GetFinalHalidoms();

    protected override void AskWhatComesBack(int itemIndex) => Client?.getHalidomResetInfo(itemIndex);

    protected override void Reset(int itemIndex) => Client?.halidomReset(itemIndex);

    [Hears]
    private void onGetHalidomResetInfo(int itemIndex, List<Reward> rewards) => ShowPreview("Vemt Cell Reset", itemIndex, rewards);

    [Hears]
    private void OnHalidomReset(int itemIndex, SysError result, List<Reward> rewards) => ShowResult(refusals, itemIndex, result, rewards, "Vemt cell reset successfully!");
}
