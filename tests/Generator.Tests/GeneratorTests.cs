/*
 * Runs the source generators and the KitMemory analyzer in memory over small classes, and compares
 * the errors and the written text with what is expected. Compile puts the classes of a test behind
 * the constant Game, which declares the few engine and game types they use. Build adds one
 * generator to that and compiles the result again, so written code that does not fit also fails
 * the test. The analyzer needs only Compile.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Generator.Tests;

public sealed class GeneratorTests
{
    /// <summary>As much of the game as the generators know.</summary>
    private const string Game = """
        using System;
        using System.Collections.Generic;
        using ClientCore;
        using Game;

        namespace Engine
        {
            public class Scope { public void Add(Action undo) { } }
            public class SceneObject { public bool IsDestroyed => false; }
        }
        namespace ClientCore
        {
            public class Client
            {
                public delegate void PMail(int id, string? text);
                public event PMail? OnMail;
                public event Action? OnNews;
            }
        }
        namespace Game
        {
            [AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
            public class HearsAttribute(string? name = null) : Attribute { public string? While { get; init; } }
            public class ForwardedAttribute(string? place = null) : Attribute;
            public class GameUpdate { public static GameUpdate Instance => new(); public Client? Client; }
            public class Visit { public static T Single<T>() where T : new() => new(); }
            public class Bag { public event Action? Changed; public static Bag Mine => new(); }
            public class HeroKit;
            public class Window { internal virtual void Listen(Engine.Scope scope) { } }
        }

        """;

    /// <summary>
    /// A case without a second text must build. A handler without a name hears the event that is
    /// spelled like it, so onMail hears OnMail. In the case with While, ListenWhileShown is
    /// declared nowhere in the sources, so Fill compiles only when the generator writes it.
    /// </summary>
    [Theory]
    [InlineData("[Hears] void onMail(int id, string? text) { }")]
    [InlineData("[Hears(nameof(Client.OnMail))] static void Show(int id, string? text) { }")]
    [InlineData("[Hears] [Hears(nameof(Bag.Mine.Changed))] void onNews() { }")]
    [InlineData("Engine.Scope whileShown = new(); void Fill() => ListenWhileShown(); [Hears(While = nameof(whileShown))] void onNews() { }")]
    [InlineData("[Hears] void onGift() { }", "The client has no event OnGift. Name the one that onGift hears: [Hears(nameof(Client.OnSomething))].")]
    [InlineData("[Hears] void onMail(string? text) { }", "OnMail tells (int id, string? text): onMail must take just that.")]
    [InlineData("[Hears(nameof(Bag.Changed))] void Show() { }",
        "Say whose Changed is meant, as in [Hears(nameof(ClientData.CardsData.OnGetCards))]; Bag is only a type.")]
    [InlineData("[Hears(\"OnMail\")] void Show() { }", "Name an event as one reaches it from here: [Hears(nameof(ClientData.CardsData.OnGetCards))].")]
    public void AHandlerHearsWhatItSaysOrFailsTheBuild(string members, string? mistake = null)
    {
        // The class is partial so that the written half can join it.
        var (mistakes, text) = Build(new HearsGenerator(), $"partial class Mail : Window {{ {members} }}");
        // The mistake must be the one error there is: a wrong handler may not cause further errors
        // in the written code.
        Assert.Equal(mistake is null ? [] : [mistake], mistakes);
        // A subscription is written exactly when the handler is right. The text holds written code
        // only, so a += cannot come from the sources.
        Assert.Equal(mistake is null, text.Contains("+="));
    }

    [Fact]
    public void AValueIsWrittenOnceAndShownByTheClassAroundIt()
    {
        // Both Use methods name the fields without saying where they are, so they compile only
        // through the members that the generator writes. Mail names no place for its Arguments,
        // while Unit names its own field now. Taking a ref of Power works only if the forwarding
        // member itself returns a ref, and Name, being readonly, is only read.
        var (mistakes, text) = Build(new ForwardedGenerator(), """
            static partial class Mail
            {
                [Forwarded] sealed class Arguments { public int Number = 3; public readonly string? Name; public Engine.SceneObject? Gate; internal int Own; }
                static string? Use() { Number++; Gate = null; return Name; }
            }
            partial class Unit
            {
                Life now = new();
                [Forwarded(nameof(now))] sealed class Life { public float Power; }
                void Use() { ref var power = ref Power; power = 2; }
            }
            """);
        Assert.Empty(mistakes);
        // Only public fields are forwarded, so the internal Own may not turn up in the written
        // text.
        Assert.DoesNotContain("Own", text);
    }

    /// <summary>
    /// A collection in a kit must be one that can be replaced: a plain field passes, a readonly one
    /// or a property without a setter is reported. A readonly number and a static table pass too,
    /// and the same readonly queue is allowed in a Window, which is no kit.
    /// </summary>
    [Theory]
    [InlineData("HeroKit", "List<int> hit = [];")]
    [InlineData("HeroKit", "readonly int reach = 3; static readonly int[] steps = [1, 2];")]
    [InlineData("HeroKit", "readonly Queue<int> hit = [];", "hit outlives the fight. Let it be written, without readonly, or make it static when it never changes.")]
    [InlineData("HeroKit", "public HashSet<int> Hit { get; } = [];", "Hit outlives the fight. Let it be written, with a private set, or make it static when it never changes.")]
    [InlineData("Window", "readonly Queue<int> hit = new();")]
    public async Task WhatAKitCollectsIsNewInEveryFight(string parent, string members, string? mistake = null)
    {
        // Only what the analyzer reports comes back here, not the errors of the compiler.
        var told = await Compile($"class Kit : {parent} {{ {members} }}").WithAnalyzers([new KitMemory()]).GetAnalyzerDiagnosticsAsync();
        Assert.Equal(mistake is null ? [] : [mistake], told.Select(static d => d.GetMessage()));
    }

    /// <summary>Compiles the game with some classes, and tells all errors and what was written.</summary>
    private static (List<string> Mistakes, string Text) Build(IIncrementalGenerator generator, string classes)
    {
        var game = Compile(classes);
        // The errors of the generator arrive in told, those of the compiler come from the extended
        // compilation. Both are joined below, and warnings are dropped.
        CSharpGeneratorDriver.Create(generator).RunGeneratorsAndUpdateCompilation(game, out var built, out var told);
        return ([.. told.Concat(built.GetDiagnostics()).Where(static d => d.Severity == DiagnosticSeverity.Error).Select(static d => d.GetMessage())],
            string.Join("\n", built.SyntaxTrees.Skip(1)));
    }

    private static CSharpCompilation Compile(string classes)
    {
        // The runtime keeps the paths of its assemblies in one string, split by the path
        // separator. All of them become references, so the sources can use collections and
        // attributes like normal code.
        var libraries = ((string)AppContext.GetData("TRUSTED_PLATFORM_ASSEMBLIES")!).Split(Path.PathSeparator).Select(static f => MetadataReference.CreateFromFile(f));
        var options = new CSharpCompilationOptions(OutputKind.DynamicallyLinkedLibrary, nullableContextOptions: NullableContextOptions.Enable);
        // The usings stand at the top of Game, so the classes are added after it in a second block
        // of the same namespace, where they see both. This makes one syntax tree, which is why
        // Build skips exactly one.
        return CSharpCompilation.Create("Game", [CSharpSyntaxTree.ParseText(Game + "namespace Game\n{\n" + classes + "\n}")], libraries, options);
    }
}
