/*
 * Raises the enhancement level of the chosen piece for gold. A press sends a request under a
 * waiting window; onEquipEnchant takes the answer, shows the gains and asks for the piece's new
 * prices and attributes. These arrive in OnGetEquipEnchantInfo, which fills the page and keeps
 * them in mStrengthInfo. The chosen piece and page are shared with the list, so answers are
 * checked against them before anything is drawn.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

// Levels for gold.
public partial class UGUI_HeroEquipBagUI
{
    private static readonly Refusals<SysError> enhanceRefusals = new("System error.")
    {
        [E_NoEnoughLevel] = "Cannot be enhanced, item at max level.",
        [E_MaxLevel] = "Already enhanced to the highest level.",
    };

    /// <summary>
    /// Opening and closing the waiting window must use the same key.
    /// </summary>
    private const string WaitingKey = "equipEnchant";
    private const int LevelsAtOnce = 5;
    private const double EffectTime = 0.6;

    public SceneObject mBefore = null!;
    public SceneObject mAfter = null!;
    public Label mBeforeStrengthLevel = null!;
    public Label mAfterStrengthLevel = null!;

    /// <summary>Two lines each.</summary>
    public Label[] mBeforeStrengthAttri = null!;
    public Label[] mAfterStrengthAttri = null!;
    public Label mStrengthCost = null!;
    public Label mQuickStrengthCost = null!;
    public Label mQuickStrengthTimeLabel = null!;

    /// <summary>Hidden at the highest level.</summary>
    public SceneObject mMaxHideObj = null!;
    public SceneObject mMaxShowObj = null!;
    public SceneObject mStrengthEffect = null!;

    private EquipSystem.EnchantInfo? mStrengthInfo;

    [Hears]
    public void OnGetEquipEnchantInfo(EquipSystem.EnchantInfo enchantInfo)
    {
        // The player may have chosen another piece or page since the request; such a late answer
        // is dropped. With no piece chosen the test fails too.
        if (enchantInfo.ItemIndex != currentSelectItem?.Index || defaultSubIndex != EnhancePage)
            return;
        mStrengthInfo = enchantInfo;
        ShowPage(EnhancePage);
        updateCurSelectEquip();
        mMaxHideObj.SetActive(!enchantInfo.Max);
        mMaxShowObj.SetActive(enchantInfo.Max);
        mAfter.SetActive(!enchantInfo.Max);
        updateItemLevel();
        ShowAttributes(enchantInfo);
        mStrengthCost.Text = $"{enchantInfo.Price}";
        mQuickStrengthCost.Text = $"{enchantInfo.OneClickPrice}";
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep9");
    }

    public void onClickStrength() => Enhance(isQuick: false);

    public void onClickMaxStrength()
    {
        // Without a gate the quick way is open; with one, its stage must have been passed.
        if (SystemsOnOff.Instance.GetSystemOpenDungeonInfo(ESystemOnOffDungeonType.SOFDP_BATIntensify) is { } gate && !ClientData.DungeonData.GetDungeonState(gate.DungeonID))
            Message.Instance.sendNotice($"Pass the stage {DungeonSet.Instance.getDungeon(gate.DungeonID).Name} to unlock the Quick Enhance function.");
        else
            Enhance(isQuick: true);
    }

    [Hears]
    public void onEquipEnchant(int itemIndex, SysError result, Dictionary<MagicAttribute, int> oldAttributes, Dictionary<MagicAttribute, int> newAttributes)
    {
        // Comes before the result is looked at, so that a refusal doesn't leave the waiting window
        // up.
        UIManager.Instance.closeWaitingUI(WaitingKey);
        GuideStepBase.TryComplete("GuideStep6.TryCompleteStep10");
        if (enhanceRefusals.Tell(result))
            return;

        ClientData.CardsData.CardsDataChange();
        // Prices and attributes are asked for anew only if the enhanced piece is the one last
        // shown.
        if (mStrengthInfo?.ItemIndex == itemIndex)
            Client?.getEquipEnchantInfo(itemIndex);
        ShowGains(GainsOf(oldAttributes, newAttributes));
        // Switched off first, because an effect still on from the last press would not be switched
        // on anew.
        mStrengthEffect.SetActive(false);
        mStrengthEffect.SetActive(true);
        Run(resetClick());
    }

    private IEnumerator<Wait?> resetClick()
    {
        yield return Wait.Seconds(EffectTime);
        mStrengthEffect.SetActive(false);
    }

    private void Enhance(bool isQuick)
    {
        if (currentSelectItem is not { } piece)
            return;
        UIManager.Instance.showWaitingUI("Loading...", 0, WaitingKey);
        Client?.equipEnchant(piece.Index, isQuick);
    }

    /// <summary>
    /// Needs a chosen piece; the index test in OnGetEquipEnchantInfo turns away a missing one
    /// before this is called.
    /// </summary>
    private void updateItemLevel()
    {
        var level = currentSelectItem!.EnchantLevel;
        // A piece can reach twice the player's level. The label shows the limit for the present
        // level, while this one is for the highest level a player can have.
        var highest = 2 * (Global.player?.MaxLevel ?? 0);
        mBeforeStrengthLevel.Text = $"Current Level:{level}/{2 * (Global.player?.Level ?? 0)}";
        mAfterStrengthLevel.Text = $"Next Level:{level + 1}";
        // With a highest level of 120, a piece at 117 shows x3 and one at 100 shows x5. At the
        // highest level it shows x5 instead of x0.
        mQuickStrengthTimeLabel.Text = $"Upgrade x{(level >= highest ? LevelsAtOnce : Math.Min(LevelsAtOnce, highest - level))}";
    }

    /// <summary>Leaves out what doesn't grow with the next level.</summary>
    private void ShowAttributes(EquipSystem.EnchantInfo info)
    {
        foreach (var line in mBeforeStrengthAttri.Concat(mAfterStrengthAttri))
            line.Text = "";
        var place = 0;
        foreach (var (attribute, value) in info.OldAttributes)
        {
            var next = info.NewAttributes.GetValueOrDefault(attribute);
            // An attribute that goes from 50 to 50 is skipped and leaves its line to the next one.
            // At the highest level nothing is skipped, since there is no growth to compare.
            // Attributes beyond the lines are dropped.
            if (place >= mBeforeStrengthAttri.Length || (!info.Max && next <= value))
                continue;
            mBeforeStrengthAttri[place].Text = TextOf(attribute, value);
            // One place serves both arrays, so that old and new values stand side by side; the
            // second array must be at least as long as the first.
            mAfterStrengthAttri[place++].Text = TextOf(attribute, next);
        }

        static string TextOf(MagicAttribute attribute, int value) => UGUI_HeroEquipUI.GetEquipValueStrByColor(attribute, value, "<color=#FFFFFF>");
    }
}
