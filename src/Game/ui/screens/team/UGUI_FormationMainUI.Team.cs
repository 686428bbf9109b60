/*
 * Takes in the main team and answers clicks on its places. onGetMainTeam stores the slots in
 * mInfos, settles which place is open, draws each place and ends in Choose, which marks the place
 * and hands its hero to setHero. Clicks on places are ignored until that has run after opening. A
 * click on a filled place turns to its hero, while one on a free place leads to the picker, which
 * reads mCurrentSelectSlotIndex to know where the hero goes.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

// The six places.
public partial class UGUI_FormationMainUI
{
    public Label mTeamText = null!;

    private MissingHeroes missing = new();

    private static int getFormationCount => mInfos?.Count(IsFilled) ?? 0;

    /// <summary>Somebody has no place yet.</summary>
    internal static bool HasReserves => getFormationCount < ClientData.CardsData.getCardNumber;

    [Hears]
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        Global.curFormationIndex = curFormationIndex;
        mTeamText.Text = $"Team {curFormationIndex + 1}";
        mInfos = infos;
        if (openPostion < 0 || openPostion >= mHeros.Length)
            openPostion = 0;
        // An empty place gives way to the first filled one; in a team of nobody FindIndex returns
        // -1, HeroAt(-1) is null and the panel is shown empty.
        if (!IsFilled(infos.ElementAtOrDefault(openPostion)))
            openPostion = infos.FindIndex(IsFilled);
        var isMissing = false;
        for (var i = 0; i < mHeros.Length; i++)
        {
            var info = infos.ElementAtOrDefault(i);
            UGUI_HeroDetailInfoUI.mFormationHerosIndex[i] = info?.CardIndex ?? -1;
            // A slot can name a card that the player's data doesn't hold; such a place is drawn
            // without a hero.
            isMissing |= IsFilled(info) && HeroAt(i) is null;
            ShowPlace(mHeros[i], info, HeroAt(i));
        }

        if (missing.Fetch(isMissing))
            ClientData.BagData.UpdateAllItems();
        Choose(openPostion);
        mCanClick = true;
    }

    public void onClickHero(SceneObject obj)
    {
        GuideStepBase.TryComplete("GuideSupport.TryCompleteStep5");
        // The object's name is the slot number, so "2" reads the third slot.
        if (!mCanClick || !int.TryParse(obj.Name, out var slot) || mInfos?.ElementAtOrDefault(slot) is not { } info)
            return;
        if (IsFilled(info))
        {
            if (slot != mCurSelIndex)
                Turn(slot);
        }
        else if (Global.player?.Level < info.OpenLevel)
        {
            Message.Instance.sendNotice($"Unlock at Lv.{info.OpenLevel}");
        }
        else if (!HasReserves)
        {
            Message.Instance.sendNotice("You do not have more heroes to add to the Team.");
        }
        else
        {
            mCurrentSelectSlotIndex = slot;
            OpenPicker(0);
        }
    }

    private static bool IsFilled(Player.MainTeamSlotInfo? info) => info is { CardIndex: not -1 };

    private void ShowPlace(UGUI_HeroGridInfo place, Player.MainTeamSlotInfo? info, Card? hero)
    {
        ShowPlace(place, hero);
        if (hero is not null)
        {
            Global.mCurentHeroStar[hero.ID] = hero;
            place.mStarElement?.SetActive(CanGrow(hero) || CanBeEquipped(hero));
        }

        // Comparing with null is false, so without a player or a slot the place counts as free,
        // not locked.
        var isLocked = !IsFilled(info) && Global.player?.Level < info?.OpenLevel;
        place.cardType.SetActive(isLocked);
        place.cardType?.Object.Child("opens")!.Get<Label>().Show($"Lv.{info?.OpenLevel}");
        var isFree = !IsFilled(info) && !isLocked;
        place.hint?.SetActive(isFree);
        // In a free place the mark tells of heroes in reserve; in a filled one, of something to
        // improve.
        if (isFree)
            place.mStarElement?.SetActive(HasReserves);
    }

    private bool CanGrow(Card hero) => hero.CanUpgrade || hero.CanWaken || (hero.CanUpgradeSkill && FeatureGate.Skills.IsOpen);

    /// <summary>Whether there is something to put on, to change for a better piece, to enhance or to give a star.</summary>
    private static bool CanBeEquipped(Card hero) => UGUI_CheckCardRedPoint.CheckHeroEquipCanEquip(hero)
        || UGUI_CheckCardRedPoint.CheckHeroAllEquipCanChangeBetter(hero)
        || hero.Equipments.Values.Any(static e => UGUI_CheckCardRedPoint.CheckOneEquipIsBehind(e.item))
        || (hero.Equipments.Values.Any(static e => e.CanUpgrade) && FeatureGate.Stars.IsOpen);

    /// <summary>Turns to another hero of the team.</summary>
    private void Turn(int slot)
    {
        mCurrentSelectSlotIndex = slot;
        // openPostion is kept in step so that the next answer with the team opens this place
        // again.
        if (HeroAt(slot) is not null)
            Choose(openPostion = slot);
    }

    private void Choose(int slot)
    {
        if (Mark(slot))
            mCurrentSelectSlotIndex = slot;
        setHero(HeroAt(slot));
        GuideStepBase.TryComplete("GuideStep6.ShowWearer", "GuideStep7.ShowAble", "GuideStepSkill.ShowAble");
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards) => missing.Arrive();
}
