/*
 * Plays films through Cinema and checks how they end, what they hold and what becomes of the game
 * behind them. Play returns a Wait that is over when the film is, or null when there is nothing to
 * play. Meanwhile Screen is a runtime of its own, with its own input, scenery and models. Frames
 * of the game's runtime carry the film along, so the tests advance that one and then look at both.
 */
using System.Runtime.CompilerServices;
using Engine;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

public sealed class FilmTests
{
    /// <summary>
    /// One case for each file in the films folder, so a new film is tested without a change here.
    /// </summary>
    public static TheoryData<string> Films =>
        [.. Directory.EnumerateFiles(Path.Combine(ContentFiles.Folder, "films")).Select(static f => Path.GetFileNameWithoutExtension(f)!).Where(static f => f != "styles")];

    [Theory]
    [MemberData(nameof(Films))]
    public void AFilmPlaysToItsEndWithoutAGap(string name)
    {
        using GameStage stage = new();
        var cinema = stage.Runtime.Provide(new Cinema());
        // Only the name in the address counts: its folder leads nowhere, and its ending is not
        // that of the film's text file.
        var wait = cinema.Play($"file:///somewhere/{name}.mp4");
        var frames = 0;
        for (; !wait!.IsOver; frames++)
        {
            // Stops a film that would never end: 60 s at 30 frames a second are 1800 frames.
            Assert.InRange(frames, 0, 60 * 30);
            stage.Runtime.Advance();
            // Exactly one running camera must have an Eye after each frame; two are as wrong as
            // none. Without a Screen the count is null, which passes.
            var eyes = cinema.Screen?.Single<Scenery>().Cameras.Count(static c => c.IsRunning && c.Get<Eye>() is not null);
            Assert.True(eyes is null or 1, $"nothing is seen after {frames / 30.0:N1} s");
        }

        // At least 90 frames, or 3 s: a film that was over at once would have left the loop with
        // nothing checked.
        Assert.InRange(frames, 3 * 30, 60 * 30);
        Assert.True(stage.Runtime.IsCurrent);
    }

    [Fact]
    public void AKeyEndsTheFilmAndNothingElse()
    {
        using GameStage stage = new();
        var cinema = stage.Runtime.Provide(new Cinema());
        var own = stage.Runtime.Single<Input>();
        // Held before the film begins, so that the check below shows the game's input letting go
        // of it.
        own.Press(Key.W);
        stage.Runtime.Advance();
        var wait = cinema.Play("splash.mp4")!;
        stage.Runtime.Advance(1);
        Assert.Equal((false, false), (wait.IsOver, own.IsHeld(Key.W)));
        cinema.Screen!.Single<Input>().Press(Key.Enter);
        stage.Runtime.Advance();
        // The press went to the film's own input. The game must not see it too, or one key would
        // end the film and act in the game.
        Assert.Equal((true, null, false), (wait.IsOver, cinema.Screen, own.WasPressed(Key.Enter)));
    }

    [Fact]
    public void TheOpeningFilmTakesModelsThatOutlastTheirMaking()
    {
        // Made before the runtime below exists, so they have to work in one that they were not
        // made in.
        var models = Cinema.MakeModels("splash", new LaunchSettings { ContentFolder = ContentFiles.Built }, new RuntimeOptions());
        using Runtime runtime = new();
        GameContent.Open(ContentFiles.Built);
        var cinema = runtime.Provide(new Cinema(Task.FromResult(models)));
        var wait = cinema.Play("splash.mp4");
        Assert.Same(models, cinema.Screen?.Single<ModelLibrary>());
        runtime.Advance(10);
        Assert.False(wait!.IsOver);
    }

    [Fact]
    public void TheOpeningFilmsModelsGoWithIt()
    {
        var (cinema, models) = Begin();
        using var runtime = Runtime.Current;
        GC.Collect();
        Assert.True(models.IsAlive);
        // The collection before this shows that a film keeps its models alive, the one after it
        // that a disposed film lets them go.
        cinema.Dispose();
        runtime.Advance();
        GC.Collect();
        Assert.False(models.IsAlive);

        // Nothing else here may hold them.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static (Cinema Cinema, WeakReference Models) Begin()
        {
            // This strong reference stays in a frame of its own, which is gone when Begin returns.
            // Inlined into the test, it could keep the models alive past the last check.
            var models = Cinema.MakeModels("splash", new LaunchSettings { ContentFolder = ContentFiles.Built }, new RuntimeOptions());
            Runtime runtime = new();
            GameContent.Open(ContentFiles.Built);
            var cinema = runtime.Provide(new Cinema(Task.FromResult(models)));
            cinema.Play("splash.mp4");
            return (cinema, new WeakReference(models));
        }
    }

    [Fact]
    public void AGameThatEndsTakesItsFilmAlong()
    {
        // Disposed by hand and not by a using, since the check comes after the end of the game.
        GameStage stage = new();
        var cinema = stage.Runtime.Provide(new Cinema());
        cinema.Play("splash.mp4");
        stage.Runtime.Advance(0.5);
        stage.Dispose();
        Assert.Null(cinema.Screen);
    }

    [Fact]
    public void WhatIsMissingOrBrokenCountsAsSeen()
    {
        var folder = Directory.CreateTempSubdirectory("films").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "films"));
        File.WriteAllText(Path.Combine(folder, "films", "broken.txt"), "film\n  scene\n    figure axe heroes/Axe\n    shot 1\n      act axe dance");
        using Runtime runtime = new();
        // The temporary folder holds only what is broken; the figure heroes/Axe and the splash
        // film come from the built content.
        GameContent.Open(folder, ContentFiles.Built);
        var mark = LogBook.Mark();
        Cinema cinema = new();
        Assert.Null(cinema.Play("missing.mp4"));
        Assert.Empty(LogBook.OwnSince(mark));
        Assert.Null(cinema.Play("broken.mp4"));
        Assert.Contains("films/broken.txt(5): error: axe has no clip \"dance\"", Assert.Single(LogBook.OwnSince(mark)));
        Directory.CreateDirectory(Path.Combine(folder, "effects"));
        File.WriteAllText(Path.Combine(folder, "effects", "old.txt"), "effect \"swing");
        Assert.Null(cinema.Play("splash.mp4"));
        // The mark is still the first one, so the entry about broken.txt comes before this and
        // only the last one is compared.
        Assert.Equal("error: effects/old.txt(1): error: a quote is not closed", LogBook.OwnSince(mark).Last());
        Assert.Equal((true, null), (runtime.IsCurrent, cinema.Screen));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void ABattleStandsStillBehindAFilmAndGoesOn()
    {
        using DungeonStage stage = new(isOnGameMaps: true);
        OpeningFilm movies = new();
        stage.Runtime.Provide<Movies>(movies);
        // The film stands between two footmen: one monster while it runs and two afterwards show
        // that the battle waited and then went on.
        stage.Fight(new DAQMonster { GroupID = 1, Monsters = Units(Footman) }, new DAMovie { MovieID = 3 }, Group(2, Footman));
        stage.Until(() => movies.Screen is not null);
        stage.Runtime.Advance(2);
        var hero = stage.Heroes[0];
        var place = hero.Object.Position;
        stage.Runtime.Advance(2);
        Assert.Equal((place, true, 1), (hero.Object.Position, Global.stopAllMove, stage.Monsters.Count));
        movies.Screen!.Single<Input>().Press(MouseButton.Left, default);
        stage.Runtime.Advance(1.5);
        Assert.Equal((false, true, 2), (Global.stopAllMove, hero.CanAttack, stage.Monsters.Count));
    }

    [Fact]
    public void APictureShowsWhatAPlayerOfFilmsPlays()
    {
        using GameStage stage = new();
        Picture before = new("before", 1, 1);
        var image = new SceneObject("screen", CanvasRoot.Current.Object).Add(new Image { Picture = before });
        var player = image.Object.Add(new MoviePlayer { movie = "missing" });
        image.Object.Add<UGUI_VideoRawImage>();
        stage.Runtime.Advance(0.2);
        // A film that can not be found leaves the picture as it was.
        Assert.Same(before, image.Picture);
        image.Object.SetActive(false);
        player.movie = "splash";
        image.Object.SetActive(true);
        stage.Runtime.Advance(0.2);
        // The picture now comes from a running camera in another runtime than the stage's, which
        // is how a film is told from a still image.
        Assert.True(image.Picture?.Camera is { IsRunning: true } camera && camera.Runtime != stage.Runtime);
    }

    /// <summary>Shows one film for all.</summary>
    private sealed class OpeningFilm : Movies
    {
        private readonly Cinema cinema = new();

        public override Runtime? Screen => cinema.Screen;

        public override Wait? Play(string address) => cinema.Play("splash.mp4");
    }
}
