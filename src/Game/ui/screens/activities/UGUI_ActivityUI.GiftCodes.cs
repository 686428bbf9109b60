/*
 * Redeems gift codes on a page of their own in the activity centre. ClickUseKey sends the code,
 * and onUseActiveKey takes the answer: it tells a refusal, points to the mailbox, or shows the
 * rewards. The entry in the list appears only with the GF_ActiveKey feature.
 */
using ClientCore;
using Engine;
using static ClientCore.ActiveKey.Result;

namespace Game;

// Gift codes.
public sealed partial class UGUI_ActivityUI
{
    private static readonly Refusals<ActiveKey.Result> refusals = new("System error, please try again later.")
    {
        [R_KeyInvalid] = "The redemption code you entered is invalid.",
        [R_KeyUsed] = "The redemption code has been used.",
        [R_AccountUsed] = "This account has redeemed it before.",
    };

    /// <summary>The entry at the end of the list.</summary>
    public SceneObject keyActivity = null!;

    /// <summary>Marks it as the one on show.</summary>
    public SceneObject keyFrame = null!;
    public SceneObject keyActivityPage = null!;
    public InputField keyInput = null!;

    private static bool HasGiftCodes => Global.features.Contains(GameFeature.GF_ActiveKey);

    public void ClickSelectKeyActivity() => Select(GiftCodes);

    public void ClickUseKey()
    {
        // " ab12 " is sent as "AB12"; spaces alone count as no code.
        var code = keyInput.Text.Trim();
        if (code.Length == 0)
            Message.Instance.sendNotice("Please enter the redemption code.");
        else
            Client?.useActiveKey(code.ToUpperInvariant());
    }

    public void SubmitKey(string code) => ClickUseKey();

    [Hears]
    private void onUseActiveKey(ActiveKey.Result result, List<Reward> rewards)
    {
        // Emptied after a refusal too, so a mistyped code has to be entered again.
        keyInput.Text = "";
        if (refusals.Tell(result))
            return;
        // Success without rewards means that they went to the mailbox, and the activities aren't
        // reset.
        if (rewards.Count == 0)
        {
            Message.Instance.SendMessageBoxNotice("Claimed successfully. The reward has been sent to your mailbox. Please check it out.");
            return;
        }

        Message.Instance.SendGetRewardPrompt(rewards);
        ResetUpdatedActivities();
    }

    private void updateActiveKeyPanel()
    {
        keyActivity.SetActive(HasGiftCodes);
        keyActivityPage.SetActive(false);
    }
}
