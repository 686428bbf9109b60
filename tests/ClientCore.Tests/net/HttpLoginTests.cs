/*
 * Runs HttpLogin.login against a local HttpListener that the test answers by hand. A test starts
 * the call without awaiting it, takes the request from the listener, answers it and only then
 * awaits the result, since awaiting sooner would wait for an answer nobody has sent.
 */
using System.Net;
using System.Text;

namespace ClientCore.Tests;

public class HttpLoginTests
{
    [Fact]
    public async Task EachSignInGetsItsOwnAnswer()
    {
        using var service = Start(out string address);
        var first = HttpLogin.login(AuthType.AT_Internal, address, "a&b c", "secret");
        var firstRequest = await service.GetContextAsync();
        // The second call starts only after the first request has been taken, so the two contexts
        // can't be mixed up.
        var second = HttpLogin.login(AuthType.AT_Internal, address, "other", "secret");
        var secondRequest = await service.GetContextAsync();

        Assert.Equal("/loginex", firstRequest.Request.Url?.PathAndQuery);
        // The form is URL-encoded: in "a&b c" the & turns into %26 and the space into +.
        Assert.Equal("username=a%26b+c&password=secret",
            await new StreamReader(firstRequest.Request.InputStream).ReadToEndAsync());
        // Answers go out in reverse order, so a mix-up between the two open calls would show.
        secondRequest.Response.Close(Encoding.UTF8.GetBytes("code 2"), true);
        firstRequest.Response.Close(Encoding.UTF8.GetBytes("code 1"), true);
        Assert.Equal(["code 1", "code 2"], [await first, await second]);
    }

    [Theory]
    [InlineData(200)]
    [InlineData(500)]
    public async Task NoAnswerIsAFailure(int status)
    {
        using var service = Start(out string address);
        var answer = HttpLogin.login(AuthType.AT_Internal, address, "a", "b");
        var request = await service.GetContextAsync();
        request.Response.StatusCode = status;
        request.Response.Close();
        // An empty body counts as "Failed" even with status 200.
        Assert.Equal("Failed", await answer);
    }

    private static HttpListener Start(out string address)
    {
        while (true)
        {
            HttpListener service = new();
            address = $"http://127.0.0.1:{Random.Shared.Next(20_000, 60_000)}/";
            service.Prefixes.Add(address);
            try
            {
                service.Start();
                return service;
            }
            catch (HttpListenerException)
            {
                // A port that can't be listened on ends here, and the loop draws another one.
                service.Close();
            }
        }
    }
}
