/*
 * Opens the window on the main team and lets the player switch between its formations. OpenWindow
 * empties the places and asks for the team; the window is ready only when onGetMainTeam has set
 * isGetMainTeam. Switching goes through the server: SwitchTo sends the wish, and onSwitchFormation
 * asks for cards and team anew, which leads back to onGetMainTeam. The cost, the fight button and
 * the errand come from the window's arguments.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The main team just before a battle: heroes change places by dragging, and the fight begins here.</summary>
public sealed partial class UGUI_FormationFightUI : UGUI_UIBase
{
    /// <summary>
    /// The arrows wrap around at this count, so formation indices run from 0 to 3.
    /// </summary>
    private const int Formations = 4;

    /// <summary>
    /// Lifts the button's caption to make room for the stamina cost below it.
    /// </summary>
    private static readonly Vector2 captionAboveCost = new(0, 12);

    public Button[] mTeamBtns = null!;

    /// <summary>Marks the button of the formation that is shown.</summary>
    public Picture mTeamSprite = null!;
    public Label mFightersLabel = null!;
    public Button mFightBtn = null!;
    public SceneObject mBattleVitalityObj = null!;
    public Label mBattleVitalityLabel = null!;
    public Rect mFightLabel = null!;

    /// <summary>The team was told since the window opened.</summary>
    private bool isGetMainTeam;

    /// <summary>Those behind the fighters stay at home and make them stronger.</summary>
    private bool IsSupported => Errand.Places == Fighters;

    public override void InitUI()
    {
        base.InitUI();
        mAttriElement.SetActive(false);
        // Inactive objects are searched too, or drag parts that are hidden at this moment would be
        // left without their mSendMsgParent.
        foreach (var drag in Object.GetInChildren<UGUI_DungeonArray_DragFightMember>(withInactive: true))
            drag.mSendMsgParent = Object;
    }

    public override void OpenWindow()
    {
        // onGetMainTeam unlocks them, so no formation can be picked before the current one is
        // known.
        foreach (var button in mTeamBtns)
            button.IsInteractable = false;
        mAttriGrid.SetActive(IsSupported);
        mFightersLabel.Text = Errand.IsWatched ? "Fighters – they know what to do" : "Fighters – the first one is yours to steer";
        mOthersLabel.Text = Errand.HasReserves ? "Reserves – they step in for those who fall" : IsSupported ? "Support" : "They fight beside them";
        base.OpenWindow();
        mFightBtn.SetActive(showFightBtn);
        for (var i = 0; i < mheros.Length; i++)
        {
            // The position in mheros is the slot number that SaveTeam and onClickPlace pass on.
            mheros[i].mSlotIndex = i;
            mheros[i].ClearCard();
        }

        mBattlePointLabel.Text = "";
        // Cleared before the team is asked for, so that this can't undo an answer. Until one
        // arrives, clickFight does nothing.
        isGetMainTeam = false;
        missing = MissingHeroes.AskForTeam();
        AskForWounds();
        mBattleVitalityObj.SetActive(mBattleUseVitality > 0);
        mBattleVitalityLabel.Text = $"{mBattleUseVitality}";
        mFightLabel.Position = mBattleUseVitality > 0 ? captionAboveCost : Vector2.Zero;
    }

    public override void CloseWindow()
    {
        foreach (var place in mheros)
            place.ClearCard();
        base.CloseWindow();
        StopRoutines();
    }

    public void onClickGetTeam(int nIdx)
    {
        if (nIdx != Global.curFormationIndex)
            SwitchTo(nIdx);
    }

    /// <summary>
    /// From formation 0 the step to the left leads to 3.
    /// </summary>
    public void onClickSwitchTeamLeft() => SwitchTo(Global.curFormationIndex > 0 ? Global.curFormationIndex - 1 : Formations - 1);

    public void onClickSwitchTeamRight() => SwitchTo(Global.curFormationIndex < Formations - 1 ? Global.curFormationIndex + 1 : 0);

    public void clickExit() => LeadBack();

    private void SwitchTo(int formation) => Client?.switchFormation(formation);

    [Hears]
    private void onSwitchFormation(int curFormationIndex, SysError result)
    {
        // After a refusal the old formation stays marked, since the index is taken over in
        // onGetMainTeam and not here.
        if (result != SysError.E_Ok)
        {
            Log.Error($"The formation was not changed: {result}");
            return;
        }

        // Cards are asked for before the team, because onGetMainTeam looks up its heroes among
        // them.
        ClientData.CardsData.getCards(true);
        Client?.getMainTeam();
    }
}
