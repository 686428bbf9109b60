using System.Text.Json;
using ClientCore;

namespace World.Tests;

/// <summary>Tries events as their windows do: through the list, the JSON that they read and the wishes that they send.</summary>
public abstract class EventTests : PlayerTests
{
    protected void TopUp(int gems) => me.Feature<Store>().Deliver(new Order { ProductID = $"vesmar.gems.{gems}" });

    protected List<Activity> Events => Ask<S2C_GetActivityList>(client.getActivityList).Activities;

    protected bool IsListed(int id) => Events.Exists(known => known.ID == id);

    protected JsonElement Look(int id) => JsonForm.Parse(Ask<S2C_GetActivityInfo>(() => client.getActivityInfo(id)).JsonString);

    protected JsonElement Do(int id, string action) => JsonForm.Parse(Ask<S2C_DoActivityAction>(() => client.doActivityAction(id, action)).JsonString);

    /// <summary>What the player is told who can't do that; empty for all others.</summary>
    protected string Refusal(int id, string action) => Do(id, action).At("ErrorMsg").Text();
}
