/*
 * Feeds items to one artifact through the client's halidomEnchant request and checks both the
 * answer and what remains. The constructor empties the bag and gives the eater first, so it sits
 * at index 0, where Feed looks for it; the tests add their food behind it with Give.
 */
using ClientCore;
using static ClientCore.SysError;
using Type = ClientCore.Item.Type;

namespace World.Tests;

/// <summary>What artifacts eat, and that nothing else is lost.</summary>
public sealed class ArtifactFoodTests : PlayerTests
{
    private const int Eater = 6001000;

    public ArtifactFoodTests()
    {
        me.State.Items.Clear();
        Give(Eater, 1);
    }

    /// <param name="id">The kind of food.</param>
    /// <param name="owned">How many there are.</param>
    /// <param name="fed">How many are offered.</param>
    /// <param name="result">The answer.</param>
    /// <param name="left">How many are left.</param>
    [Theory]
    [InlineData(8001008, 5, 3, E_Ok, 2)]
    [InlineData(8001008, 2, 3, E_NoEnoughMaterial, 2)]
    [InlineData(6001001, 5, 3, E_NoEnoughMaterial, 5)]
    [InlineData(6004000, 1, 1, E_Ok, 0)]
    [InlineData(8001010, 99, 99, E_Ok, 38)]
    public void OnlyFoodIsEatenAndNoMoreThanHelps(int id, int owned, int fed, SysError result, int left)
    {
        var food = Give(id, owned);
        Assert.Equal(result, Feed(food, fed));
        // Food that has left the bag counts as 0. In the last row 99 are offered and 38 stay, so
        // only 61 were eaten although the answer is E_Ok.
        Assert.Equal(left, me.State.Items.Contains(food) ? food.Num : 0);
    }

    [Fact]
    public void WhatThePlayerHasWorkedOnIsSafe()
    {
        var other = Give(Eater, 1);
        other.EnchantLevel = 2;
        Assert.Equal(E_NoEnoughMaterial, Feed(other, 1));
        Assert.Equal(E_NoEnoughMaterial, Feed(me.State.Items[0], 1));
        Assert.Equal(2, me.State.Items.Count);
    }

    private Item Give(int id, int num)
    {
        me.AddItem(Type.T_Halidom, id, num);
        return me.State.Items[^1];
    }

    /// <summary>
    /// The request names one index per piece, so the same index repeated num times offers num
    /// pieces of one stack.
    /// </summary>
    private SysError Feed(Item food, int num) =>
        Ask<S2C_HalidomEnchant>(() => client.halidomEnchant(me.State.Items[0].Index, [.. Enumerable.Repeat(food.Index, num)])).Result;
}
