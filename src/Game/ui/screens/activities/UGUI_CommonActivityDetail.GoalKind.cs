using Engine;

namespace Game;

// How events with goals differ.
public sealed partial class UGUI_CommonActivityDetail
{
    /// <param name="Action">Under which the server reads the number of the goal that is claimed; without a name it reads the number alone.</param>
    private sealed record GoalKind(string? Action)
    {
        /// <summary>Under which the goals stand.</summary>
        public string List { get; init; } = "Rewards";

        /// <summary>Under which each has its number, where it doesn't stand before it.</summary>
        public string? Name { get; init; }

        /// <summary>What is said above the rows.</summary>
        public Func<Json, string>? Sum { get; init; }

        public Func<Json, string>? Second { get; init; }

        /// <summary>What is to be done.</summary>
        public required Func<Goal, string> Condition { get; init; }

        public Comparison<Json> Order { get; init; } = SortByStatus;

        /// <summary>Whether a goal can't be reached any more. Those that still can come first.</summary>
        public Func<Goal, bool> IsOver { get; init; } = static _ => false;

        /// <summary>The event whose rows offer the same before they are reached.</summary>
        public int Offers { get; init; } = -1;

        /// <summary>What was claimed stays where it is until the page is opened anew.</summary>
        public bool KeepsPlaces { get; init; }

        public Func<Goal, bool> IsRow { get; init; } = static _ => true;

        /// <summary>Shows what else a row tells.</summary>
        public Action<UGUI_GiftItemElement, Goal>? Show { get; init; }

        public Goal Read(Json page, Json element) => Name is null ? new Goal(page, element[0], element[1]) : new Goal(page, element[Name], element);
    }

    private readonly record struct Goal(Json Page, Json Key, Json Entry);
}
