/*
 * Keeps the cards in step with the server: each Attach replaces mJson, redraws prices, tickets and
 * chests, then deals or lays the cards. A refresh sets isPlayAnim once its request is sent, and
 * the next Attach on an active page turns that into a deal; enabling the page deals too. While
 * isDealing is set, clicks on cards are refused and Attach leaves the cards alone, because the
 * routine lays the newest state when it ends.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The lucky cards, a page of the activity centre. All are seen, then they are shuffled, and a ticket turns one of them. Many
/// turned cards open chests.
/// </summary>
public sealed partial class UGUI_LuckyFlipCard : ActivityPage
{
    private const double PreviewTime = 3;
    private const float ShuffleTime = 0.25f;

    /// <summary>In the order in which the server counts them.</summary>
    public LuckFilpCardElement[] mCardTemplates = null!;

    /// <summary>Shines while the cards are shuffled.</summary>
    public SceneObject effect = null!;
    public AudioSource mShuffleSound = null!;

    /// <summary>The tickets that a card takes, and those that the player has.</summary>
    public Label canUseTimes = null!;
    public Label costTicketValue = null!;
    public Label showDiamonCost = null!;
    public Label costDiamondValue = null!;

    /// <summary>
    /// Resting positions, read once before a tween moves the cards; read during a shuffle, they
    /// would spoil later deals.
    /// </summary>
    private readonly List<Vector2> places = [];
    private Json mJson = Json.None;
    private Reward? cost;
    private int mRefreshPrice = -1;

    /// <summary>New cards are on their way, to be shown to the player.</summary>
    private bool isPlayAnim;

    /// <summary>The player sees what there is and can't choose yet.</summary>
    private bool isDealing;

    public override bool TellsDone => false;

    /// <summary>The same things in any order.</summary>
    public static List<T> RandomSortList<T>(IEnumerable<T> list)
    {
        T[] things = [.. list];
        Runtime.Current.Random.Shuffle(things);
        return [.. things];
    }

    public override void Attach(int actID, string jsonString)
    {
        mJson = Json.Parse(jsonString);
        cost = UIManager.Instance.ParseRewards(Json.Array([mJson["FlipCost"]])).FirstOrDefault();
        canUseTimes.Text = $"{Tickets(cost)}";
        costTicketValue.Text = $"{Owned}";
        showDiamonCost.Text = mJson["FlipItemPrice"].Text;
        mRefreshPrice = mJson["ResetPrice"].Int;
        costDiamondValue.Text = mRefreshPrice == 0 ? "Free" : $"{mRefreshPrice:N0}";
        ShowBoxes();
        if (isPlayAnim && Object.IsActive)
            playAnimation();
        else if (!isDealing)
            Lay(mJson["RandomRewards"]);
    }

    /// <summary>
    /// Can only clear the flag: a null answer cancels the awaited deal, any other leaves it as it
    /// was.
    /// </summary>
    public override void OnDone(Json? answer) => isPlayAnim &= answer is not null;

    /// <summary>Shows all that can still be won, and shuffles it.</summary>
    public void playAnimation()
    {
        isPlayAnim = isDealing = false;
        // An earlier deal must stop before the cards snap back to their places below, or it would
        // go on moving them.
        StopRoutine(nameof(DisorganizeCardStep1));
        if (places.Count == 0)
            places.AddRange(mCardTemplates.Select(static cell => cell.Get<Rect>()!.Position));
        foreach (var (cell, place) in mCardTemplates.Zip(places))
            TweenRectPosition.Begin(cell.Object, 0, place);
        var cards = mJson["RandomRewards"];
        Lay(cards);
        if (cards.Any(static card => !card[0].Bool))
            Run(DisorganizeCardStep1());
    }

    public void OnClickRefresh()
    {
        if (mRefreshPrice > 0)
            Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = $"Each refresh costs {mRefreshPrice:N0} Diamonds. Are you sure you want to continue?", callback = onConfirmRefresh });
        else if (mRefreshPrice == 0)
            onConfirmRefresh(true, false);
    }

    public void onConfirmRefresh(bool isClickOk, bool isSelect)
    {
        if (isClickOk && Purse.CanPay(new NReward(AttributeType.AT_Gems, mRefreshPrice)))
            isPlayAnim = Do(Json.Object(("Type", "Reset")));
    }

    protected override void OnEnable()
    {
        if (mJson.Exists)
            playAnimation();
    }

    /// <summary>
    /// Clearing isDealing lets a later Attach lay the cards again, even if the routine never
    /// reached its end.
    /// </summary>
    protected override void OnDisable()
    {
        isDealing = false;
        HideDtailInfo();
    }

    internal static bool Do(Json action) => Client?.doActivityAction(EventID.FlipCards, action.ToString()) == true;

    private static int Tickets(Reward? reward) => reward is null ? 0 : Purse.AmountOf(reward);

    private int Owned => cost is null ? 0 : Purse.CountOf(cost) ?? 0;

    /// <summary>
    /// Runs at the click, so it judges by the newest mJson. A running deal or a turned card refuses
    /// silently; missing tickets bring a notice.
    /// </summary>
    private bool TicketsIsEnough(int card)
    {
        if (isDealing || mJson["RandomRewards"][card][0].Bool)
            return false;
        if (Owned >= Tickets(cost))
            return true;
        Message.Instance.sendNotice("You don't have enough tickets.");
        return false;
    }

    /// <summary>
    /// An entry holds the turned flag at 0 and the rewards at 1. Zip stops at the shorter side, so
    /// surplus cards stay unchanged.
    /// </summary>
    private void Lay(IEnumerable<Json> cards)
    {
        effect.SetActive(false);
        foreach (var (i, (cell, card)) in mCardTemplates.Zip(cards).Index())
        {
            cell.setCarsIndex(i);
            cell.SetRewardByStatus(card[0].Bool);
            cell.mCallBack = () => TicketsIsEnough(i);
            if (UIManager.Instance.ParseRewards(card[1]) is [var first, ..])
                cell.SetReward(first);
        }
    }

    /// <summary>
    /// Takes about 3.5 seconds: 3 face up, 0.25 to meet at one point, 0.25 back.
    /// </summary>
    private IEnumerator<Wait?> DisorganizeCardStep1()
    {
        isDealing = true;
        var cards = mJson["RandomRewards"].ToList();

        // Turned cards keep their places; where the others lie is anybody's guess.
        Queue<Json> hidden = new(RandomSortList(cards.Where(static card => !card[0].Bool)));
        // The queue holds one entry for each unturned card, so it can't run dry, but the query may
        // be enumerated only once. With B turned, A B C may become C B A.
        Lay(cards.Select(card => card[0].Bool ? card : hidden.Dequeue()));
        foreach (var cell in mCardTemplates)
            cell.SetRewardByStatus(true);
        yield return Wait.RealSeconds(PreviewTime);

        effect.SetActive(true);
        mShuffleSound.PlaySound();
        var moving = mCardTemplates.Zip(places).Where((_, i) => !cards[i][0].Bool).ToList();
        foreach (var (cell, _) in moving)
        {
            cell.SetRewardByStatus(false);
            TweenRectPosition.Begin(cell.Object, ShuffleTime, default);
        }

        yield return Wait.RealSeconds(ShuffleTime);
        foreach (var (cell, place) in moving)
            TweenRectPosition.Begin(cell.Object, ShuffleTime, place);
        yield return Wait.RealSeconds(ShuffleTime);
        isDealing = false;
        // The shuffled order was only for show; the server's returns here, so a card turned later
        // shows the reward under its own index.
        Lay(mJson["RandomRewards"]);
    }
}
