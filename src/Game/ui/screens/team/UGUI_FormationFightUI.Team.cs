/*
 * Fills the six places from the server's team and works out what their heroes are worth.
 * onGetMainTeam takes the team, locks places by the player's level and draws each one with
 * ShowHero; ShowPower then sums up the battle points and the supporters' bonus. A change by
 * dragging is drawn at once and sent to the server, whose answer makes the window ask for the team
 * again. While isGetMainTeam is false, nothing here redraws the team or lets the player choose
 * somebody for a place.
 */
using ClientCore;
using Engine;

namespace Game;

// The six places and what their heroes bring.
public partial class UGUI_FormationFightUI
{
    /// <summary>
    /// Places 0 to 2 fight; those from 3 on are the others, who can be locked and may give a bonus.
    /// </summary>
    private const int Fighters = 3;
    /// <summary>
    /// A divisor: the supporters add a tenth of their summed values.
    /// </summary>
    private const int SupportShare = 10;

    public UGUI_DungeonArray_HeroTipsGrid[] mheros = null!;

    /// <summary>What the supporters bring, one line each.</summary>
    public Layout mAttriGrid = null!;
    public SceneObject mAttriElement = null!;
    public SceneObject mBonusPanel = null!;

    /// <summary>Says what those are for who don't begin the fight.</summary>
    public Label mOthersLabel = null!;
    public Label mBattlePointCaption = null!;
    public Label mBattlePointLabel = null!;

    /// <summary>The frames by the colour of the hero's quality.</summary>
    public Picture[] mQualitySprs = null!;

    /// <summary>The marks of aptitude, by its grade.</summary>
    public Picture[] mQualificationSprs = null!;

    /// <summary>
    /// Replaced at each opening by what MissingHeroes.AskForTeam returns.
    /// </summary>
    private MissingHeroes missing = new();

    [Hears]
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        (Global.curFormationIndex, UGUI_FormationMainUI.mInfos) = (curFormationIndex, infos);
        for (var i = 0; i < mTeamBtns.Length; i++)
        {
            mTeamBtns[i].IsInteractable = true;
            mTeamBtns[i].Get<Image>()!.OverridePicture = i == curFormationIndex ? mTeamSprite : null;
        }

        // A place that names a hero whom the client's cards lack makes the team incomplete. While
        // Fetch returns true the team counts as not told, and the places are left as they are.
        isGetMainTeam = !missing.Fetch(infos.Exists(static info => info.CardIndex != -1 && HeroOf(info) is null));
        if (!isGetMainTeam)
            return;
        for (var i = 0; i < mheros.Length; i++)
        {
            var info = infos.ElementAtOrDefault(i);
            // At level 20 an OpenLevel of 30 locks the place at index 3, while the first three
            // stay open. If the player or the info is missing, the comparison is false and the
            // place is open.
            SetLock(mheros[i], i >= Fighters && Global.player?.Level < info?.OpenLevel ? info.OpenLevel : 0);
            ShowHero(mheros[i], HeroOf(info));
        }

        ShowPower();
    }

    /// <summary>A hero was dragged to another place.</summary>
    /// <param name="data">The hero's index and the place, as in "12_3".</param>
    public void onMemberChanged(string data)
    {
        if (data.Split('_') is not [var card, var slot] || !int.TryParse(card, out var cardIndex) || !int.TryParse(slot, out var slotIndex))
            return;
        // Draws what MyCard holds now, so the dragged heroes must have changed places before this
        // is called.
        foreach (var place in mheros)
            ShowHero(place, place.MyCard);
        ShowPower();
        Client?.setMainTeam(cardIndex, slotIndex);
    }

    /// <summary>Somebody else may stand there. The list opens above this window, which still knows its battle then.</summary>
    public void onClickPlace(UGUI_DungeonArray_HeroTipsGrid place)
    {
        if (!isGetMainTeam || place.mLock)
            return;
        if (!UGUI_FormationMainUI.HasReserves)
        {
            Message.Instance.sendNotice("You do not have more heroes to add to the Team.");
            return;
        }

        UGUI_FormationMainUI.mCurrentSelectSlotIndex = place.mSlotIndex;
        // An empty place passes 0 battle points.
        UIManager.Instance.Open(new UGUI_HeroSetFormationUI.Arguments { preCardBattlePoint = place.MyCard?.BattlePoint ?? 0 });
    }

    /// <summary>
    /// Null means an empty place (-1), no info, or a hero missing from the client's cards;
    /// onGetMainTeam tells the last case apart by checking the index too.
    /// </summary>
    private static Card? HeroOf(Player.MainTeamSlotInfo? info) => info is { CardIndex: not -1 } ? ClientData.CardsData.GetCardByIndex(info.CardIndex) : null;

    /// <summary>
    /// An openLevel of 0 opens the place. The label's parent is switched along with the lock.
    /// </summary>
    private static void SetLock(UGUI_DungeonArray_HeroTipsGrid place, int openLevel)
    {
        place.mLock = openLevel > 0;
        place.mLevelTextLabel?.Object.Parent?.SetActive(place.mLock);
        place.mLevelTextLabel.Show(place.mLock ? $"Available at Lv.{openLevel}" : "");
    }

    /// <summary>Whoever the server refuses goes back to where they were.</summary>
    [Hears]
    private void onSetMainTeam(SysError result) => Client?.getMainTeam();

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards) => missing.Arrive();

    /// <summary>Whoever was handed something is stronger.</summary>
    [Hears(nameof(ClientData.OnChanged))]
    private void Draw()
    {
        // Before the team is told the places are empty, and there is nothing to renew.
        if (!isGetMainTeam)
            return;
        foreach (var place in mheros)
            ShowHero(place, Owned.Now(place.MyCard));
        ShowPower();
    }

    private void ShowHero(UGUI_DungeonArray_HeroTipsGrid place, Card? hero)
    {
        // MyCard is set even for null, because ShowPower, clickFight and the wounds read the team
        // from it.
        place.MyCard = hero;
        place.mAttachState = hero is not null;
        place.mHeroIconInfoObj?.SetActive(hero is not null);
        if (hero is null)
            return;
        place.SetMVPState(Errand.HasBonus(hero.ID));
        var look = HeroLook.Of(hero);
        place.mIconImage.ShowPicture(look.Body, isNativeSize: true);
        place.mBorderTextureImage.ShowOneOf(mQualitySprs, look.Colour);
        place.mQualification.ShowOneOf(mQualificationSprs, look.Grade, isNativeSize: true);
        place.mStarRectTransform.FitStars(look.Star, isUpright: true);
        place.SetHeroTypeImage(hero);
        place.name.Show(look.ColouredName);
        place.name?.Object.Get<Gradient>()?.bottomColor = look.Tint;
        place.levelWithLv.Show($"Lv.{hero.Level}");
        // Uses the wounds kept from the crusade's answer, so a redraw still shows life and death;
        // it comes after the picture, which it may fade.
        ShowWounds(place, hero);
    }

    private void ShowPower()
    {
        var heroes = mheros.Select(static h => h.MyCard).ToArray();
        // With reserves counted, all places add up; otherwise just the first three do.
        var power = heroes.Take(Errand.CountsReserves ? heroes.Length : Fighters).Sum(static h => h?.BattlePoint ?? 0);

        // Elsewhere the strength of the team has the supporters in it.
        mBattlePointCaption.Text = Errand.CountsReserves ? "Team Vemt" : "Vemt of the fighters";
        mBattlePointLabel.Text = Errand.CountsReserves ? $"{power}" : $"{power:N0}";

        // AddBonus appends lines, so those of the last call have to go first or they would pile
        // up.
        UIManager.Instance.ClearNoActiveChildElment(mAttriGrid);
        var supporters = heroes.Skip(Fighters).OfType<Card>().ToArray();
        // The sums below are made in any case; where the others don't support the fighters, the
        // panel stays hidden.
        mBonusPanel.SetActive(IsSupported && supporters.Length > 0);
        AddBonus("Attack", supporters.Sum(static h => h.Attack));
        AddBonus("HP", supporters.Sum(static h => h.Life));
        AddBonus("PDEF", supporters.Sum(static h => h.PhysicsDefense));
        AddBonus("MDEF", supporters.Sum(static h => h.MagicDefense));
    }

    private void AddBonus(string name, int sum)
    {
        // Whole-number division: 1234 gives +123. A sum of 5 would give 0 and is raised to +1,
        // while a sum of 0 gets no line.
        if (sum > 0)
            UIManager.Instance.AddChildElementByTemplete(mAttriElement, "attri").Get<Label>()!.Text = $"{name} +{Math.Max(1, sum / SupportShare)}";
    }
}
