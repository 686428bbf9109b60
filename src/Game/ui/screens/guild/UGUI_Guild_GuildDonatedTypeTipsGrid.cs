/*
 * Offers one way to contribute to the guild and takes the player from the press to the request.
 * Attach keeps the offer and whether the player is still free to give. A press checks that first,
 * then the purse, then asks; only a yes sends the donation. The page fills the rows again when the
 * server has answered.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>One of the things that a member can give the guild.</summary>
public sealed class UGUI_Guild_GuildDonatedTypeTipsGrid : Component
{
    public Label mToGuildContributionValueLabel = null!;
    public Label mToPersonalContributionValueLabel = null!;
    public Label mDonatedConsumeValueLabel = null!;
    public Image mPriceImage = null!;
    public Button mDonatedButton = null!;

    /// <summary>Marks what the player has given today.</summary>
    public SceneObject mDonatedStateObj = null!;

    /// <summary>
    /// Set by Attach and read when the button is pressed.
    /// </summary>
    private bool mIsCanDonated = true;

    public GuildSystem.GuildDonationDetail? MyGuildDonationDetail { get; private set; }

    /// <summary>
    /// Built from the attached offer on each read, so it may only be used after Attach.
    /// </summary>
    private Reward Price => new NReward(MyGuildDonationDetail!.PriceType, MyGuildDonationDetail.PriceValue);

    /// <param name="theDonatedState">The player has given just this today.</param>
    /// <param name="theIsCanDonated">The player has given nothing yet.</param>
    public void Attach(GuildSystem.GuildDonationDetail theGuildDonatedDetail, bool theDonatedState, bool theIsCanDonated)
    {
        (MyGuildDonationDetail, mIsCanDonated) = (theGuildDonatedDetail, theIsCanDonated);
        mToGuildContributionValueLabel.Text = $"Organization Contribution: {theGuildDonatedDetail.AddGuildContribution:N0}";
        mToPersonalContributionValueLabel.Text = $"Individual Contribution: {theGuildDonatedDetail.AddPlayerContribution:N0}";
        mDonatedConsumeValueLabel.Text = $"x{theGuildDonatedDetail.PriceValue:N0}";
        mPriceImage.Show(RewardLook.Of(Price).Icon);
        // Three cases: nothing given yet shows a normal button, this one given shows the mark in
        // place of the button, and another one given shows a grey button.
        mDonatedButton.SetActive(!theDonatedState);
        // Grey is only a look. The button still takes the press, and OnDonatedButtonClick answers
        // it with a notice.
        mDonatedButton.Object.Get<Image>()?.Look = theIsCanDonated ? null : Looks.Grey;
        mDonatedStateObj.SetActive(theDonatedState);
    }

    public void OnDonatedButtonClick()
    {
        if (MyGuildDonationDetail is not { } gift)
            return;
        if (!mIsCanDonated)
        {
            Message.Instance.sendNotice("Only once per day");
            return;
        }

        // Checked before the question, so nobody is asked to confirm what they can't pay.
        if (!Purse.CanPay(Price))
            return;
        // Any price type but gems is called Gold in the question.
        var currency = gift.PriceType == AttributeType.AT_Gems ? "Diamonds" : "Gold";
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Do you want to spend {gift.PriceValue:N0} {currency} to redeem {gift.AddGuildContribution:N0} Organization Contribution and "
                + $"{gift.AddPlayerContribution:N0} Individual Contribution?",
            callback = ReallyDonation,
        });
    }

    public void ReallyDonation(bool IsClickOk, bool isSelect)
    {
        // Only the yes counts; isSelect isn't read. The offer's own Index goes to the server, not
        // the row's place in the list.
        if (IsClickOk && MyGuildDonationDetail is { } gift)
            GameUpdate.Instance.Client?.donation(gift.Index);
    }
}
