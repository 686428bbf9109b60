/*
 * Fills three places in the city with hero figures and publishes the city's scene objects through
 * Global. OnEnable publishes them and sets the first time for a movement, onGetMainTeam puts the
 * team's cards into the places, and OnStep lets a randomly chosen place move now and then.
 * OnDisable clears the places again, so the figures have to be loaded anew by another call of
 * onGetMainTeam.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows the first three heroes of the player's team in the city, and makes the city's stages known to the screens.</summary>
public sealed class MainCityModels : Component
{
    public SceneObject mDrawScene = null!;
    public UGUI_HeroModleInUI mPos1 = null!;
    public UGUI_HeroModleInUI mPos2 = null!;
    public UGUI_HeroModleInUI mPos3 = null!;
    public SceneObject[] mDrawEffects = [];
    public SceneObject mDrawEffectWhite = null!;
    public SceneObject mDrawDoor = null!;
    public Animator mCameraAnimator = null!;
    public SceneObject mLimitDrawScene = null!;
    public UGUI_HeroModleInUI mLimitDrawPos = null!;
    public SceneObject mLimitDrawObject = null!;
    public SceneObject mEquipScene = null!;
    public SceneObject mEquipUpgradeEffect = null!;
    public SceneObject mEquipUpStarEffect = null!;

    /// <summary>
    /// The clock time that must have passed before OnStep plays the next movement.
    /// </summary>
    private double playTime;

    private UGUI_HeroModleInUI[] Places => [mPos1, mPos2, mPos3];

    /// <summary>Shows the player's team.</summary>
    /// <param name="curFormation">Without effect, like <paramref name="formationCount"/>.</param>
    public void onGetMainTeam(List<Player.MainTeamSlotInfo> slots, int curFormation, int formationCount)
    {
        // This is SceneManager's own list, refilled in place; it gets an entry only for a card
        // that is at hand.
        var shown = SceneManager.Instance.m_lstMainCityModle;
        shown.Clear();
        // Zip stops at the shorter side: of five slots the first three are used, and with two
        // slots the third place stays as it is.
        foreach (var (place, slot) in Places.Zip(slots))
        {
            // An index of -1 marks an empty slot, so the figure of an earlier team has to go.
            if (slot.CardIndex == -1)
            {
                place.DestroyModelInCity();
                continue;
            }

            if (ClientData.CardsData.GetCardByIndex(slot.CardIndex) is { } card)
            {
                place.LoadHeroModleInCity(card);
                shown.Add(place.CurHeroResUrl);
            }
            else
            {
                // The card is only requested here, without waiting; the place stays as it is until
                // this method runs again.
                GameUpdate.Instance.Client?.getCard(slot.CardIndex);
            }
        }
    }

    /// <summary>Removes the heroes with all that was loaded for them.</summary>
    public void clearRes()
    {
        foreach (var place in Places)
            place.ClearModelInCity();
    }

    protected override void OnEnable()
    {
        ChooseTime();
        Global.mMainCityDrawScene = mDrawScene;
        Global.mDrawEffects = mDrawEffects;
        Global.mDrawEffectWhite = mDrawEffectWhite;
        Global.mDrawDoor = mDrawDoor;
        Global.mCameraAnimator = mCameraAnimator;
        Global.mLimitDrawScene = mLimitDrawScene;
        Global.mLimitDrawObject = mLimitDrawObject;
        Global.mEquipScene = mEquipScene;
        Global.mEquipUpgradeEffect = mEquipUpgradeEffect;
        Global.mEquipUpStarEffect = mEquipUpStarEffect;
        Global.mMainCityPlayers = [.. Places.Select(static place => place.Object)];
        foreach (var place in Places)
            place.setScale(1);
    }

    protected override void OnDisable() => clearRes();

    protected override void OnStep()
    {
        if (Clock.Time <= playTime)
            return;
        ChooseTime();
        // A place without a figure lets its turn pass silently, since the next time is already
        // chosen.
        Places[Runtime.Random.Next(3)].HeroObj?.Get<HeroAnimations>()?.RandomPlaySingleAnimation(false);
    }

    /// <summary>
    /// Picks a moment at least 5 and less than 20 seconds ahead, so the movements don't come at a
    /// fixed beat.
    /// </summary>
    private void ChooseTime() => playTime = Clock.Time + Runtime.Random.Next(5, 20);
}
