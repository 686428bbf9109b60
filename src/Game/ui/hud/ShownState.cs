using System.Globalization;
using Engine;

namespace Game;

/// <summary>Something that acts on a unit, as its icon shows it.</summary>
/// <param name="Icon">The picture of the skill behind it.</param>
/// <param name="Number">How often or how strongly; less than one for nothing.</param>
/// <param name="Elapsed">The part of its time that is over.</param>
public readonly record struct ShownState(string Icon, bool IsHelp, float Number, float Elapsed)
{
    private static readonly Color help = new(0, 1, 0);
    private static readonly Color harm = new(1, 0, 0);

    /// <summary>Fills as many places as there are and forgets what is over. What finds no place is left alone.</summary>
    /// <returns>The number of places that were filled.</returns>
    public static int Read(ActorBase actor, double now, Span<ShownState> places)
    {
        var filled = 0;
        AddLasting(actor.mShowBuffNoTimeDict, true, places, ref filled);
        AddTimed(actor.mShowBuffList, true, now, places, ref filled);
        AddLasting(actor.mShowDebuffNoTimeDict, false, places, ref filled);
        AddLevels(actor.mShowDebuffLevel, false, now, places, ref filled);
        AddLevels(actor.mShowBuffLevel, true, now, places, ref filled);
        AddTimed(actor.mShowDebuffList, false, now, places, ref filled);
        return filled;
    }

    public void Show(Image icon, Image frame, Image sweep, Label number)
    {
        icon.Object.Name = Icon;
        icon.OverridePicture = Runtime.Current.Single<SkillPictures>().Find(Icon);
        frame.Color = IsHelp ? help : harm;
        sweep.FillAmount = Elapsed;
        number.Text = Number >= 1 ? Number.ToString(CultureInfo.InvariantCulture) : "";
    }

    private static void AddLasting(Dictionary<string, int> states, bool isHelp, Span<ShownState> places, ref int filled)
    {
        foreach (var (icon, count) in states)
        {
            if (filled == places.Length)
                return;
            places[filled++] = new ShownState(icon, isHelp, count, 0);
        }
    }

    private static void AddTimed(Dictionary<string, List<BuffInUIStruct>> states, bool isHelp, double now, Span<ShownState> places, ref int filled)
    {
        foreach (var (icon, entries) in states)
        {
            if (filled == places.Length)
                return;
            BuffInUIStruct? last = null;
            foreach (var entry in entries)
            {
                if (entry.mBuffEndTime >= now && (last is null || entry.mBuffEndTime > last.Value.mBuffEndTime))
                    last = entry;
            }

            if (last is not { } running)
                states.Remove(icon);
            else
                places[filled++] = new ShownState(icon, isHelp, entries.Count > 1 ? entries.Count : 0, isHelp && !entries[^1].showCD ? 0 : ElapsedOf(running, now));
        }
    }

    private static void AddLevels(Dictionary<string, BuffInUIStruct> states, bool isHelp, double now, Span<ShownState> places, ref int filled)
    {
        foreach (var (icon, state) in states)
        {
            if (filled == places.Length)
                return;
            places[filled++] = new ShownState(icon, isHelp, state.mLevel, ElapsedOf(state, now));
            if (now >= state.mBuffEndTime)
                states.Remove(icon);
        }
    }

    private static float ElapsedOf(in BuffInUIStruct state, double now) =>
        state.mBuffTime > 0 ? (float)Math.Clamp(1 - (state.mBuffEndTime - now) / state.mBuffTime, 0, 1) : 1;
}
