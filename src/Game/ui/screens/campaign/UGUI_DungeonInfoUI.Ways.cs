/*
 * Shows the chosen team on the stage page and decides where its buttons lead. The team arrives
 * through onGetMainTeam, or from the errand's last team where the errand has a Role. ShowTeam
 * draws it from mCards, which Challenge later hands to the battle. ChooseTeam and Challenge go on
 * only when the loaded details belong to mDungeonID, and both check attempts before vitality.
 */
using ClientCore;
using Engine;

namespace Game;

// The ways on from a stage: into its battle, to the team, and back.
public partial class UGUI_DungeonInfoUI
{
    /// <summary>The cells of those who will fight.</summary>
    public UGUI_BaseHeroTipsGrid[] mTeam = null!;
    public Label mTeamPower = null!;

    /// <summary>
    /// Holds card indices, not card IDs, in the order of the cells; empty slots are left out.
    /// </summary>
    private readonly List<int> mCards = [];

    /// <summary>
    /// False while either the player or the stage details are missing, because comparing with null
    /// gives false.
    /// </summary>
    private static bool CanPay => Global.player?.Vitality >= mDungeonDetailInfo?.Vitality;

    [Hears]
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        mCards.Clear();
        // With a Role the slots are ignored, since ShowTeam refills the list from LastTeam.
        // Otherwise empty slots (-1) drop out and later heroes move up: 7, -1, 9 becomes 7, 9.
        if (Errand.Role is null)
            mCards.AddRange(infos.Take(Errand.Places).Select(static place => place.CardIndex).Where(static card => card != -1));
        ShowTeam();
    }

    /// <summary>After a battle: the stage that it was fought for, with all else that the page knew.</summary>
    internal static void ShowAgain(StageErrand errand)
    {
        // Set first, because the window reads Errand as it opens.
        Errand = errand;
        UIManager.Instance.OpenUIAsync("DungeonInfoUI");
    }

    private static void AskForVitality() => BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Vitality, false, null);

    /// <summary>Where only some heroes are admitted, the main team stays as it is: others go in its place.</summary>
    private void OpenTeam() => LeadTo(Errand.Role is null
        ? new UGUI_FormationFightUI.Arguments(Errand) { mBattleUseVitality = mDungeonDetailInfo?.Vitality ?? 0 }
        : new UGUI_DungeonArrayUI.Arguments { Errand = Errand });

    /// <summary>While heroes load, those stay who were shown before.</summary>
    private void ShowTeam()
    {
        // OnHeroes calls this again once the cards have come.
        if (ClientData.CardsData.IsLoading())
            return;
        var heroes = ClientData.CardsData.Cards;
        if (Errand.Role is not null)
        {
            mCards.Clear();
            // LastTeam holds IDs, so each is turned into a card index; IDs without a card are
            // dropped.
            mCards.AddRange(Errand.LastTeam!.Select(id => heroes.Find(hero => hero.ID == id)).OfType<Card>().Select(static hero => hero.Index));
        }

        var power = 0;
        for (var i = 0; i < mTeam.Length; i++)
        {
            var hero = i < mCards.Count ? ClientData.CardsData.GetCardByIndex(mCards[i]) : null;
            mTeam[i].SetActive(hero is not null);
            if (hero is null)
                continue;
            mTeam[i].Attach(hero);
            power += hero.BattlePoint;
            MapLoad.ReadAhead([hero.ID]);
        }

        mTeamPower.Text = $"Vemt of the fighters: {power:N0}";
    }

    private void GoBack()
    {
        // The map still shows the chapter that the player chose there.
        Global.DungeonScenceUIneedResetPage = false;
        LeadBack();
    }

    private void ChooseTeam()
    {
        // Missing details, or those of another stage, end in the same notice as spent attempts.
        if (mDungeonDetailInfo is not { CanChallenge: true } stage || stage.ID != mDungeonID)
        {
            Message.Instance.sendNotice("Not enough challenge attempts!");
            return;
        }

        if (!CanPay)
        {
            AskForVitality();
            return;
        }

        OpenTeam();
    }

    private void Challenge()
    {
        if (mCards.Count == 0)
        {
            Message.Instance.sendNotice("You have not selected a hero.");
            return;
        }

        // Details of another stage may still be held until the answer for this one comes, so
        // nothing happens yet.
        if (mDungeonDetailInfo is not { } stage || stage.ID != mDungeonID)
            return;
        if (!stage.CanChallenge)
        {
            AskForAttempt();
            return;
        }

        if (!CanPay)
        {
            AskForVitality();
            return;
        }

        // Such errands go to the team page first, so the battle is not started from here.
        if (Errand.BeginsWithTeam)
        {
            OpenTeam();
            return;
        }

        if (Errand.HasConditions)
            GuideStepBase.TryComplete(
                "GuideStep3.TryCompleteStep9", "GuideStep4.TryCompleteStep5", "GuideStep6.TryCompleteStep16", "GuideStep8.TryCompleteStep4",
                "GuideHeroDungeon.TryCompleteStep6");
        if (Client is { } client)
            Errand.Start(client, mCards);
    }

    /// <summary>
    /// Without NeedsAttempts the way on stays open without reward, once the player agrees; a count
    /// label other than 0 leads to nothing.
    /// </summary>
    private void AskForAttempt()
    {
        if (Errand.NeedsAttempts)
        {
            ChallengeNumNotEnough();
        }
        else if (mChallengeNum.Text == "0")
        {
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = "The reward limit has been reached. You will gain no rewards from challenging it again. Are you sure you want to continue?",
                callback = ReallyGotoBattle,
            });
        }
    }

    private void ReallyGotoBattle(bool isOk, bool isSelected)
    {
        if (!isOk)
            return;
        OpenTeam();
    }
}
