/*
 * Trains the first group through client requests and checks what it costs, what may be kept and
 * how it strengthens heroes. A group has to be activated before it can be trained, and results
 * change nothing until their indexes are saved. Number 1 in the requests is the first group in the
 * world's list.
 */
using ClientCore;
using static ClientCore.SysError;
using static ClientCore.TrainingSystem;

namespace World.Tests;

/// <summary>The training ground, where a player keeps of each training what he likes.</summary>
public sealed class TrainingTests : PlayerTests
{
    public TrainingTests()
    {
        me.State.Player.Level = 28;
    }

    private TrainingGroup First => Ask<S2C_GetTrainingInfo>(client.getTrainingInfo).Groups[0];

    [Fact]
    public void WhatIsKeptMakesHeroesStronger()
    {
        Assert.Equal((false, false, E_NotActived), (First.Locked, First.Actived, Train(1).Result));
        Assert.Equal([E_Ok, E_Already, E_Locked], new[] { 1, 1, 2 }.Select(id => Ask<S2C_ActiveTraining>(() => client.activeTraining(id)).Result));

        // The first training of a day is free, ten at once never are.
        Assert.Equal((true, E_NoEnoughMaterial, E_Ok, false), (First.Free, Train(10).Result, Train(1).Result, First.Free));
        Assert.Equal(E_NoEnoughMaterial, Train(1).Result);
        me.State.Player.TrainingPoint = 100;
        var results = Train(10).TrainingResult;
        // Ten trainings use up all 100 points, so each costs 10.
        Assert.Equal((10, 0), (results.Count, me.State.Player.TrainingPoint));

        var attack = me.State.Cards[0].Attack;
        List<int> chosen = [.. results.Where(static result => result.Recommend).Select(static result => result.Index)];
        // A training may also lower a value, but the group's attack starts at 0 and does not fall
        // below it.
        var gained = Math.Max(0, chosen.Sum(index => results[index].Attributes[MagicAttribute.MA_Attack]));
        Assert.NotEmpty(chosen);
        // Each index is sent twice but must count once, otherwise the attack would rise by twice
        // the gain. Saving uses the results up, so the same choice is refused afterwards.
        Assert.Equal(E_Ok, Save([.. chosen, .. chosen]));
        Assert.Equal((gained, attack + gained), (First.CurrentAttributes[MagicAttribute.MA_Attack], me.State.Cards[0].Attack));
        Assert.Equal(E_InvalidTrainningGroup, Save(chosen));
    }

    [Fact]
    public void NothingIsPaidOnceAllIsTrained()
    {
        me.State.Player.TrainingPoint = 100;
        // Sets the group directly to its highest values. Training is then refused before points
        // are taken.
        me.State.Training.Groups[1] = new(First.MaxAttributes);
        Assert.Equal((E_MaxLevel, 100), (Train(1).Result, me.State.Player.TrainingPoint));
    }

    private S2C_Train Train(int times) => Ask<S2C_Train>(() => client.train(1, times, Option.O_Normal));

    private SysError Save(List<int> results) => Ask<S2C_SaveTrainingResult>(() => client.saveTrainingResult(1, results)).Result;
}
