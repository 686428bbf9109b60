using ClientCore;

namespace Game;

// The heroes of the team who stand in the city.
public partial class UGUI_MainUI
{
    public UGUI_HeroNameInfo[] mNameInfos = [];

    [Hears]
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        Runtime.Roots.Find("MainCityActor")?.Get<MainCityModels>()?.onGetMainTeam(infos, curFormationIndex, maxFormationNum);
        var isNews = UGUI_FormationMainUI.mInfos is null;
        UGUI_FormationMainUI.mInfos = infos;

        // Behind a sign-in, the last of the first steps begins before it is known whether the team is full.
        if (isNews && FirstStep.IsDue(nameof(GuideStep13)))
            FirstSteps.PassWhatIsDone();
        for (var slot = 0; slot < mNameInfos.Length; slot++)
            ShowName(slot, infos.ElementAtOrDefault(slot)?.CardIndex ?? -1);
    }

    /// <summary>Heroes may be told after the team that they are in.</summary>
    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    public void onGetCards(List<Card> cards) => ShowTeamAgain();

    [Hears(nameof(ClientData.CardsData.OnGetCard))]
    private void OnGetCard(Card card) => ShowTeamAgain();

    private void ShowTeamAgain()
    {
        if (UGUI_FormationMainUI.mInfos is { } infos)
            onGetMainTeam(infos, 0, 0);
    }

    private void ShowName(int slot, int index)
    {
        var plate = mNameInfos[slot];
        var hero = index == -1 ? null : ClientData.CardsData.GetCardByIndex(index);
        var place = Global.mMainCityPlayers.ElementAtOrDefault(slot);
        plate.SetActive(hero is not null && place is not null);
        if (hero is null || place is null)
            return;
        plate.setInfo(hero);
        plate.setPosition(place.Position, CardsOutputSet.Instance.GetCardOutput(hero.ID).ActorHeightOffset);
    }
}
