/*
 * Looks for broken names between windows and lessons in two ways. MissingSteps reads the string
 * literals of the game's assembly and looks up those that have the form of a lesson's step.
 * MissingButton runs each step and looks in the window's resource for the button that it lights.
 * Both yield lines of text, which the one test joins, so that a single run reports all of them.
 */
using System.Reflection;
using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.RegularExpressions;
using Engine;

namespace Game.Tests;

/// <summary>Windows and tutorials know each other by names only. All of them must be right.</summary>
public sealed class TutorialCallsTests : IDisposable
{
    /// <summary>Cells that are named when they are filled: by ids, or by their place in a list.</summary>
    private static readonly Regex namedLater = new(@"^(\d{6,}|(Hero_|Act|waitHero)\d)$");

    private readonly GameStage stage = new();

    private static IEnumerable<Type> Tutorials => typeof(GuideStepBase).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(GuideStepBase)) && !type.IsAbstract);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void EverythingThatTutorialsAndWindowsCallIsThere()
    {
        _ = GameUpdate.Instance.Run(Global.loadSettings());
        // Settings load over several steps of the runtime, and have to be there before the guide
        // manager is set up.
        while (!Global.settingsLoaded)
            stage.Runtime.Advance();
        GuideManager.Instance.InitManager();
        // Inherited methods count too, but those declared by GuideStepBase itself or above it are
        // no steps.
        var steps = Tutorials.SelectMany(static type => type.GetMethods().Where(static m => m.DeclaringType!.IsSubclassOf(typeof(GuideStepBase)) && m.GetParameters().Length == 0));
        var missing = string.Join('\n', MissingSteps().Concat(steps.Select(MissingButton).OfType<string>()));
        Assert.True(missing.Length == 0, missing);
    }

    /// <summary>What the game writes as "GuideStep1.TryCompleteStep9".</summary>
    private static IEnumerable<string> MissingSteps()
    {
        using var file = new PEReader(File.OpenRead(typeof(GuideStepBase).Assembly.Location));
        var texts = file.GetMetadataReader();
        // Walks the heap of string literals from offset 1, as offset 0 holds its empty entry,
        // until the handle is nil.
        for (var text = MetadataTokens.UserStringHandle(1); !text.IsNil; text = texts.GetNextHandle(text))
        {
            var call = Regex.Match(texts.GetUserString(text), @"^(Guide\w+)\.(\w+)$");
            // The var pattern matches null as well, so an unknown lesson is reported just like a
            // known one without that step.
            if (call.Success && Tutorials.FirstOrDefault(type => type.Name == call.Groups[1].Value) is var tutorial && (tutorial is null || !Operations.Has(tutorial, call.Groups[2].Value)))
                yield return call.Value;
        }
    }

    /// <summary>Takes a step, and looks whether what it lights can be pressed.</summary>
    private string? MissingButton(MethodInfo step)
    {
        var name = $"{step.ReflectedType!.Name}.{step.Name}";
        var before = LogBook.Mark();
        // Cleared first, so that what is wanted afterwards comes from this step alone.
        GuideUI.Instance!.ClearAll();
        var tutorial = (GuideStepBase)Activator.CreateInstance(step.ReflectedType!)!;
        GameUpdate.Instance.Object.Add(tutorial);
        Operations.Call(tutorial, step.Name);
        var lit = GuideUI.Instance!.Wanted;
        // Works on a copy, since destroying changes the list. Lessons that the step itself began
        // go too.
        foreach (var running in GameUpdate.Instance.Object.GetAll<GuideStepBase>().ToArray())
            running.Destroy();
        if (LogBook.Since(before).Any(line => line.EndsWith($"says anything in {name}.", StringComparison.Ordinal)))
            return $"{name} has no words";
        // A step that lights nothing passes, and so does a name like "waitHero0" or "2001001",
        // which the resource can't hold yet.
        return lit is not var (window, button) || namedLater.IsMatch(button) || CanBeLit(window, button) ? null : $"{name}: {window} has no {button}";
    }

    /// <summary>
    /// A window without a resource gives null, which counts as false.
    /// </summary>
    private bool CanBeLit(string window, string button) =>
        stage.Runtime.Single<Packages>().Resource<SceneObject>($"ui/{window}")?.GetInChildren<IPress>(withInactive: true).OfType<Component>()
            .Any(part => part.Object.Name == button && (part is Button or Toggle || part.Get<GuidePriorObject>() is not null)) == true;
}
