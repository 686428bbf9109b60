namespace Game.Tests;

/// <summary>The maps whose places and things are their own: a new one gets its name here.</summary>
public sealed class CampaignPlaces() : TheoryData<string>(
    [
        "map002", "map004", "map010", "map011", "map012", "map015", "map076", "map110", "map130", "map131",
        "map132", "map133", "map134", "map135", "map136", "map137", "map138", "map139", "map140", "map141",
        "map150", "map151", "map152", "map153", "map154", "map155", "map156", "map157",
    ]);
