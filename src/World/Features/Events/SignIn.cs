/*
 * Keeps a calendar for each month and pays for single days and for reaching a number of days. The
 * days are bits of one count in State.Counts under the month's key, and claimed goals have that
 * key with their number behind it. Act routes a wish to Come, which also settles past months
 * before it sets the day's bit, or to Claim, which pays the next goal.
 */
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>A present for every day on which the player comes, and more for many of them. Each month has a calendar of its own.</summary>
public sealed class SignIn(Resident player) : Feature(player), IRunsEvents
{
    public IEnumerable<Activity> Running => Calendar is null
        ? []
        : [EventBoard.Entry(World, EventID.SignIn, "Sign-in", Month, Month.AddMonths(1), hasReward: !HasCome(Today.Day) || IsReached(Next))];

    private SignInCalendar? Calendar => World.Content.Find<SignInCalendar>("sign-in");

    private DateTime Today => World.Clock.Now.DateTime;

    private DateTime Month => new(Today.Year, Today.Month, 1);

    /// <summary>
    /// Year first and a month of two digits make the ordinal order of keys the order of time, on
    /// which IsPast relies.
    /// </summary>
    private string Key => string.Create(CultureInfo.InvariantCulture, $"sign-in {Month:yyyy-MM}");

    /// <summary>A bit for each day on which the player came.</summary>
    private uint Days => (uint)State.Counts.GetValueOrDefault(Key);

    /// <summary>
    /// The first goal not claimed, or the last one when all are. The list may not be empty, and
    /// goals are offered in its order.
    /// </summary>
    private Prize Next => Calendar!.Goals.Find(goal => !Player.HasClaimed(KeyOf(goal))) ?? Calendar.Goals[^1];

    public object? Describe(int id) => id != EventID.SignIn || Calendar is not { } calendar ? null : new
    {
        AccRewards = new
        {
            Day = BitOperations.PopCount(Days),
            NextDay = Next.At,
            Status = IsReached(Next) ? 1 : 0,
            Rewards = EventBoard.Form(Next.Rewards)
        },
        Rewards = calendar.Days.Take(DateTime.DaysInMonth(Month.Year, Month.Month)).Select((day, i) => new object[]
        {
            i + 1,
            new { Status = StatusOf(i + 1), day.Vip, Rewards = EventBoard.Form(day.Rewards), Day = $"{i + 1}" }
        }),
        calendar.Price
    };

    /// <summary>
    /// The order of the cases matters: a missed day is checked before the last "reactive" case
    /// spends diamonds, so a refused day costs nothing.
    /// </summary>
    public object? Act(int id, JsonElement action) => id != EventID.SignIn || Calendar is not { } calendar ? null : (action.At("Action").Text(), action.At("Day").Int()) switch
    {
        ("accreward", var goal) => Claim(goal),
        ("reward", var day) when day == Today.Day && !HasCome(day) => Come(day),
        ("reward", var day) when day != Today.Day => EventBoard.Refuse("A new day has begun."),
        ("reward", _) => EventBoard.Refuse("You have signed in today already."),
        ("reactive", var day) when day < 1 || day >= Today.Day || HasCome(day) => EventBoard.Refuse("You didn't miss that day."),
        ("reactive", var day) => Player.Spend(AttributeType.AT_Gems, calendar.Price) ? Come(day) : EventBoard.NoDiamonds,
        _ => EventBoard.Refuse("Unknown error")
    };

    private object Come(int day)
    {
        EndPastMonths();
        // Bit 0 stays unused: days 1 and 3 give 2 + 8 = 10. Day 31 takes the sign bit of the
        // stored int, hence the casts to uint and back.
        State.Counts[Key] = (int)(Days | 1u << day);
        var present = Calendar!.Days[day - 1];
        // Double for players whose VIP level reaches the day's Vip; a day with Vip 0 is never
        // doubled.
        return EventBoard.Give(Player, Reward.Times(present.Rewards, present.Vip > 0 && State.Player.VipLevel >= present.Vip ? 2 : 1));
    }

    /// <summary>Forgets the months that are over. Presents for many days that were earned and not claimed come by letter.</summary>
    private void EndPastMonths()
    {
        // The keys are copied to a list because the loop removes entries from the same dictionary.
        foreach (var past in State.Counts.Keys.Where(IsPast).ToList())
        {
            var days = BitOperations.PopCount((uint)State.Counts[past]);
            List<Reward> left = [.. Calendar!.Goals.Where(goal => days >= goal.At && !Player.HasClaimed($"{past} {goal.At}")).SelectMany(goal => goal.Rewards)];
            if (left.Count > 0)
                Player.Feature<Letters>().Deliver("Sign-in", "The month is over. You had left this behind.", Reward.Sum(left));
            State.Counts.Remove(past);
        }

        // Has to follow the loop, which reads these claims to see what was left. Claims of this
        // month stay, since a key with a goal behind it sorts after the bare month key.
        State.Claimed.RemoveWhere(IsPast);
    }

    /// <summary>A later month isn't over: the clock may be behind.</summary>
    private bool IsPast(string key) => key.StartsWith("sign-in ", StringComparison.Ordinal) && string.CompareOrdinal(key, Key) < 0;

    private object Claim(int days)
    {
        var next = Next;
        // Only the next goal can be claimed, so goals are paid one after another even when several
        // are reached.
        if (next.At != days || !IsReached(next))
            return EventBoard.Refuse("Sign in on more days to claim this.");
        return EventBoard.Claim(Player, KeyOf(next), next.Rewards);
    }

    /// <summary>
    /// 0 is signed in, 1 is today, 2 is still to come, 3 was missed and can be bought. On the 10th,
    /// without any sign-in, day 9 gives 3 and day 11 gives 2.
    /// </summary>
    private int StatusOf(int day) => HasCome(day) ? 0 : day.CompareTo(Today.Day) switch { < 0 => 3, 0 => 1, > 0 => 2 };

    private bool HasCome(int day) => (Days >> day & 1) != 0;

    private bool IsReached(Prize goal) => BitOperations.PopCount(Days) >= goal.At && !Player.HasClaimed(KeyOf(goal));

    private string KeyOf(Prize goal) => $"{Key} {goal.At}";
}
