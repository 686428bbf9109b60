using System.Text.RegularExpressions;
using ClientCore;

namespace Game;

/// <summary>What a player is told when the server refuses: a row for each result that has words of its own.</summary>
/// <remarks>
/// A handler begins with <c>if (refusals.Tell(result)) return;</c>. Whoever lacks gold, diamonds or stamina is offered some.
/// An empty text means that nothing need be said.
/// </remarks>
/// <param name="other">Told of results that have no row and offer nothing.</param>
public sealed partial class Refusals<T>(string other = "") where T : struct, Enum
{
    private static readonly Dictionary<T, Action> offers = Enum.GetValues<T>().Distinct()
        .Select(static result => (result, Lack: Lacks().Match(result.ToString()) is { Success: true } match ? match.Groups["lack"].Value : ""))
        .Where(static row => row.Lack.Length > 0)
        .ToDictionary(static row => row.result, static row => OfferOf(row.Lack));

    private static readonly T accepted = Enum.GetValues<T>().First(static result => result.ToString().EndsWith("_Ok", StringComparison.OrdinalIgnoreCase));

    private readonly Dictionary<T, string> texts = [];

    /// <summary>The words wait in a box until the player has read them.</summary>
    public bool InBox { get; init; }

    public string this[T result]
    {
        set => texts.Add(result, value);
    }

    /// <summary>Says why something was refused; false when it wasn't.</summary>
    public bool Tell(T result)
    {
        if (texts.TryGetValue(result, out var text))
            Say(text);
        else if (offers.TryGetValue(result, out var offer))
            offer();
        else if (!IsAccepted(result))
            Say(other);
        return !IsAccepted(result);
    }

    private static bool IsAccepted(T result) => EqualityComparer<T>.Default.Equals(result, accepted);

    private static Action OfferOf(string lack) => lack switch
    {
        "Gold" => static () => BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Gold, false, null),
        "Vitality" => static () => BuyResourcesMessage.Instance.BuyResRequest(ResShop.Type.T_Vitality, false, null),
        _ => static () => BuyResourcesMessage.Instance.NoEnoughGems(null),
    };

    [GeneratedRegex("_NoEnough(?<lack>Gold|Gem|Vitality)s?$|_(?<lack>Gold|Gem)s?Lack$", RegexOptions.ExplicitCapture)]
    private static partial Regex Lacks();

    private void Say(string text)
    {
        if (text.Length == 0)
            return;
        if (InBox)
            Message.Instance.SendMessageBoxNotice(text);
        else
            Message.Instance.sendNotice(text);
    }
}
