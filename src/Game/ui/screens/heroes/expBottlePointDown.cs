/*
 * Runs the feeding as a routine: a press starts it, and release, cancel or the disabling of the
 * component stops it. A press first checks the stock and, if nothing is left, points to the other
 * potions or offers the shop. The routine then sends one request per cycle for the hero that
 * UGUI_HeroUIBase holds at that moment, and its cycles get shorter the longer the press lasts.
 */
using Engine;

namespace Game;

/// <summary>Feeds the shown hero with the potion of its cell: one by a tap, more and more while it is held.</summary>
public sealed class expBottlePointDown : Component, IPress
{
    private const int MostCycles = 100_000;
    private const int HighLevel = 40;
    private const float Overlap = 0.02f;

    /// <summary>The potions that go at once, by their ids: for young players and from <see cref="HighLevel"/> on.</summary>
    private static readonly Dictionary<int, (int Young, int Old)> portions = new()
    {
        [1001001] = (8, 120),
        [1001002] = (4, 48),
        [1001003] = (4, 24),
        [1001004] = (2, 12),
        [1001005] = (1, 10),
    };

    /// <summary>Seen while the potion is fed.</summary>
    public SceneObject mUseBottleEffect = null!;

    private Routine? feeding;

    private UGUI_HeroDetailInfoUI heroDetailInfoUI => Object.GetInParents<UGUI_HeroDetailInfoUI>()!;

    private UGUI_ItemTipsGrid script => Get<UGUI_ItemTipsGrid>()!;

    private int Left => ClientData.BagData.GetExperienceNumInBag(script.ItemType, script.ItemID);

    public void OnPointerDown(Pointer pointer)
    {
        if (Left < 1 && heroDetailInfoUI.HasPotions)
        {
            Message.Instance.sendNotice("You have none of these. Use another EXP Potion.");
            return;
        }

        if (Left < 1)
        {
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = "You have run out of EXP Potions. Do you want to buy more in the shop?",
                callback = gotoShop,
            });
            return;
        }

        heroDetailInfoUI.ExpBottleUsing = script;
        if (UGUI_HeroUIBase.currentCard is null)
            return;
        // Ends a routine that still runs, so that two don't feed at once. It also hides the
        // effect, which is why the effect is shown only after this call.
        StopFeeding();
        mUseBottleEffect.SetActive(true);
        feeding = Run(sendEatMes());
    }

    public void OnPointerUp(Pointer pointer) => StopFeeding();

    public void OnPointerCancel(Pointer pointer) => StopFeeding();

    public void StopFeeding()
    {
        feeding?.Stop();
        mUseBottleEffect.SetActive(false);
    }

    protected override void OnDisable() => StopFeeding();

    /// <summary>Seconds from one portion to the next.</summary>
    private static float PaceOf(int cycle) => cycle switch
    {
        < 4 => 0.3f,
        < 9 => 0.2f,
        _ => 0.1f,
    };

    private IEnumerator<Wait?> sendEatMes()
    {
        for (var cycle = 0; cycle < MostCycles && UGUI_HeroUIBase.currentCard is { } card; cycle++)
        {
            // A maximum of -1 marks a hero who can take no more experience, so nothing is sent for
            // them.
            if (card.MaxExperience == -1)
            {
                Message.Instance.sendNotice("Hero experience is full");
                mUseBottleEffect.SetActive(false);
                yield break;
            }

            heroDetailInfoUI.expBar.Duration = PaceOf(cycle);
            var (young, old) = portions.GetValueOrDefault(script.ItemID, (1, 1));
            // The first cycle sends one, so a tap costs one potion. Later cycles are capped by the
            // stock: 1001001 goes by 8 below level 40, but by 5 if 5 are left. Without a player
            // the comparison is false and the larger portion counts.
            var portion = cycle == 0 ? 1 : Math.Min(Global.player?.Level < HighLevel ? young : old, Left);
            GameUpdate.Instance.Client?.useExpBottle(card.Index, script.ItemID, portion);
            // Waits a little less than the duration given to the bar, at first 0.28 of 0.3
            // seconds, so the next request goes out before that time is over.
            yield return Wait.Seconds(PaceOf(cycle) - Overlap);
        }
    }

    private void gotoShop(bool isClickOk, bool isSelect)
    {
        if (isClickOk)
            heroDetailInfoUI.LeadTo("VIPShopUI");
    }
}
