using System.Text.Json;
using ClientCore;

namespace World.Tests;

/// <summary>Tries events as their windows do.</summary>
public abstract class EventTests : PlayerTests
{
    protected void TopUp(int gems) => me.Feature<Store>().Deliver(new Order { ProductID = $"vesmar.gems.{gems}" });

    protected bool Listed(int id) => Entry(id) is not null;

    protected Activity? Entry(int id) => run.Ask<S2C_GetActivityList>(client, client.getActivityList).Activities.Find(known => known.ID == id);

    protected JsonElement Look(int id) => JsonForm.Parse(run.Ask<S2C_GetActivityInfo>(client, () => client.getActivityInfo(id)).JsonString);

    /// <summary>What the player is told who can't do that; empty for all others.</summary>
    protected string Act(int id, string action) =>
        JsonForm.Parse(run.Ask<S2C_DoActivityAction>(client, () => client.doActivityAction(id, action)).JsonString).At("ErrorMsg").Text();
}
