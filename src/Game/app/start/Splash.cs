/*
 * Asks for eleven pictures up front, then shows those that arrive, one after another in the order
 * of their names. Each is faded in, held and faded out on the same image. Only after the last does
 * the movie start and the GameEx scene load.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Shows the splash pictures and the opening movie, those that there are, and leads on to the game, which is made ready behind the movie.</summary>
public sealed class Splash : Component
{
    private const double FadeStep = 0.01;
    private const double Hold = 2;
    /// <summary>
    /// Added to the alpha every FadeStep: about 50 steps, so at least half a second; FadeOut needs
    /// 25, half as long.
    /// </summary>
    private const float FadeIn = 0.02f;
    private const float FadeOut = 0.04f;

    protected override void OnStart()
    {
        Global.startupAttribution();
        Global.startupCrashReporter();
        Run(Show());
    }

    private IEnumerator<Wait?> Show()
    {
        yield return null;
        var address = Runtime.Single<LaunchSettings>().ContentAddress;
        var image = new SceneObject("splash", CanvasRoot.Current.Object).Add(new Image { Color = Color.Clear });
        Scope.Add(image.Object.Destroy);
        WebRequest[] pictures = [.. Names().Select(n => Runtime.Single<Web>().Get(address + n))];
        foreach (var request in pictures)
        {
            if (!request.IsOver)
                yield return request;
            if (request.Picture is not { } picture)
                continue;
            image.Picture = picture;
            // Fills the canvas height and keeps the proportions: 800 by 400 on a canvas 1000 high
            // becomes 2000 by 1000.
            image.Rect.Size = new Vector2(picture.Width, picture.Height) * (Screen.CanvasHeight / picture.Height);
            for (var alpha = 0f; alpha < 1;)
            {
                yield return Wait.Seconds(FadeStep);
                alpha = Math.Min(alpha + FadeIn, 1);
                image.Color = Color.White with { A = alpha };
            }

            yield return Wait.Seconds(Hold);
            for (var alpha = 1f; alpha > 0;)
            {
                yield return Wait.Seconds(FadeStep);
                alpha = Math.Max(alpha - FadeOut, 0);
                image.Color = Color.White with { A = alpha };
            }
        }

        // Whoever wants no music wants none here either.
        SystemSettings.Load();
        // The extra second comes only when no movie plays but some picture arrived; with neither,
        // the game follows at once.
        if (Runtime.Single<Movies>().Play(address + "splash.mp4") is null && Array.Exists(pictures, static p => p.Error == WebError.None))
            yield return Wait.Seconds(1);

        // Behind the movie, the first page is made ready.
        Launch.Go("GameEx");
    }

    private static IEnumerable<string> Names() => Enumerable.Range(0, 10).Select(static i => $"splash{i}.jpg").Prepend("splash.jpg");
}
