/*
 * Moves heroes into and out of the team and keeps its battle points up to date. Presses on the
 * list toggle a hero through onClickMember, presses on a place of the team go straight to
 * RemoveFromFightTeam, and both find the pressed cell through CellOf. The places in
 * mTeamCheckMemebers hold the team itself, and the check marks in the list have to follow them.
 * Adding and removing both end in CalculateBattlePoint, which for a mine also shows the extra
 * benefit.
 */
using ClientCore;
using Engine;

namespace Game;

// Who joins the team and who leaves it.
public partial class UGUI_DungeonArray_MainPage
{
    private const int PercentALevel = 25;

    public Label mLabelBattlePoint = null!;
    public SceneObject mMineExtraCapacityShowObj = null!;
    public Label? mMineExtraCapacityShowLabel;
    public Label? mMineExtraCapacityNextBattlePointLabel;

    private IEnumerable<Card> Team => mTeamCheckMemebers.Select(static p => p.MyCard).OfType<Card>();

    public void OnOwnHeroIconClick(SceneObject obj) => onClickMember(obj);

    public void TeamCheckMemeberClick(SceneObject obj) => RemoveFromFightTeam(obj);

    public void onClickMember(SceneObject obj)
    {
        var step = obj.Name switch
        {
            "waitHero0" => "GuideHunt.TryCompleteStep7",
            "waitHero1" => "GuideHunt.TryCompleteStep8",
            "waitHero2" => "GuideHunt.TryCompleteStep9",
            _ => null,
        };
        if (step is not null)
            GuideStepBase.TryComplete(step);
        if (CellOf(obj)?.GetCheckState() == true)
            RemoveFromFightTeam(obj);
        else
            TryAddToFightTeam(obj);
    }

    public void TryAddToFightTeam(SceneObject obj)
    {
        // The first place that is neither locked nor taken gets the hero, so gaps fill from the
        // leader's place onwards; a full team ignores the press.
        var place = Array.FindIndex(mTeamCheckMemebers, static p => !p.GetLockState() && !p.GetAttachState());
        if (place < 0 || CellOf(obj) is not { MyCard: { } chosen } cell || cell.GetCheckState())
            return;
        if (mAllCards.Find(c => c.ID == chosen.ID) is { } hero)
        {
            // From here on RestoreTeam does nothing, so a team that the server sends late can't
            // overwrite the player's choice.
            isTeamRestored = true;
            cell.SetCheckState(true);
            mTeamCheckMemebers[place].Attach(hero, true);
            mTeamCheckMemebers[place].DispathHero(cell.Object);
        }

        CalculateBattlePoint();
    }

    public void RemoveFromFightTeam(SceneObject obj)
    {
        if (CellOf(obj) is not { MyCard: { } leaving } cell)
            return;
        // The pressed cell may be the place itself or the hero's cell in the list; the ID leads to
        // the place from either.
        if (Array.Find(mTeamCheckMemebers, p => p == cell || p.MyCard?.ID == leaving.ID) is { } place)
        {
            place.TakeBackHero();
            UpdateCurrentMemberSelectState();
        }

        CalculateBattlePoint();
    }

    public bool IsInTempTeam(UGUI_DungeonArray_HeroTipsGrid script) =>
        script.MyCard is { } hero && Array.Exists(mTeamCheckMemebers, p => p.GetAttachState() && p.Object.IsActive && p.MyCard?.ID == hero.ID);

    public void CalculateBattlePoint()
    {
        var power = mTeamCheckMemebers.Where(static p => p.GetAttachState()).Sum(static p => p.MyCard?.BattlePoint ?? 0);
        mLabelBattlePoint.Text = $"{power:N0}";
        if (Errand.TeamPage.IsForMine)
            UpadeMineExtraCapacityInfo(power);
    }

    public void UpadeMineExtraCapacityInfo(int theCurrentPoint)
    {
        var table = MineSystem.BattlePointToExtraCapacity.Instance;
        // Level 2 shows 50%. Looking up the points in next gives the level after it, say 3 for
        // +75%; a next of -1 leaves that label empty.
        var level = table.getExtraCapacity(theCurrentPoint, out var next);
        mMineExtraCapacityShowLabel.Show($"Extra benefit: {level * PercentALevel}%");
        mMineExtraCapacityNextBattlePointLabel.Show(
            next == -1 ? "" : $"Vemt Reach: {next:N0}\nExtra benefit: +{table.getExtraCapacity(next, out _) * PercentALevel}%");
    }

    private static UGUI_DungeonArray_HeroTipsGrid? CellOf(SceneObject pressed) => pressed.GetInParents<UGUI_DungeonArray_HeroTipsGrid>();
}
