namespace Game;

// Who stands beside the shown hero in the main team.
public partial class UGUI_HeroDetailInfoUI
{
    private const int MostSteps = 10;

    /// <summary>The index of the next hero of the main team, or of the one before; -1 in an empty team.</summary>
    public static int checkWhatIsAdjaCardIndex(bool isNext)
    {
        var team = mFormationHerosIndex;
        var own = Array.LastIndexOf(team, UGUI_HeroUIBase.currentCard?.Index ?? -2);
        var place = own == -1 && !isNext ? team.Length : own;
        for (var steps = 0; steps < MostSteps; steps++)
        {
            place = (place + (isNext ? 1 : team.Length - 1)) % team.Length;
            if (team[place] != -1)
                return team[place];
        }

        return -1;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The indexes of the main team's heroes by their places, -1 for an empty one.</summary>
        public readonly int[] mFormationHerosIndex = new int[6];
    }
}
