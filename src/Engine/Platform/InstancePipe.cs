using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;

namespace Mirel.Engine;

/// <summary>
/// Lets a second instance of the program send a message to the one that already uses the same data folder. Only the same user of this
/// machine can send or receive it.
/// </summary>
public sealed class InstancePipe : IDisposable
{
    const int LongestMessage = 8192;
    const PipeOptions Options = PipeOptions.CurrentUserOnly | PipeOptions.Asynchronous;
    static readonly TimeSpan _patience = TimeSpan.FromSeconds(2);

    readonly CancellationTokenSource _end = new();
    readonly NamedPipeServerStream _pipe;

    InstancePipe(string folder, Action<string> receive)
    {
        _pipe = new NamedPipeServerStream(NameOf(folder), PipeDirection.In, 1, PipeTransmissionMode.Byte, Options);
        Task.Run(() => Listen(receive, _end.Token)).Forget();
    }

    /// <summary>Null if the machine allows no pipe; the program then runs without one.</summary>
    /// <param name="receive">Called on another thread.</param>
    public static InstancePipe? TryOpen(string folder, Action<string> receive)
    {
        try
        {
            return new InstancePipe(folder, receive);
        }
        catch (Exception error) when (IsRefusal(error))
        {
            Log.Warning($"Links from outside can't reach the game: {error.Message}");
            return null;
        }
    }

    /// <summary>False if no program uses the folder.</summary>
    public static bool TrySend(string folder, string message)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(0);
            pipe.Write(Encoding.UTF8.GetBytes(message));
            return true;
        }
        catch (Exception error) when (error is TimeoutException || IsRefusal(error))
        {
            return false;
        }
    }

    public void Dispose()
    {
        _end.Cancel();
        _pipe.Dispose();
    }

    static bool IsRefusal(Exception error) =>
        error is IOException or UnauthorizedAccessException or ArgumentOutOfRangeException or System.Net.Sockets.SocketException;

    static string NameOf(string folder) =>
        "mirel-" + Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))), 0, 8);

    async Task Listen(Action<string> receive, CancellationToken end)
    {
        var buffer = new byte[LongestMessage + 1];
        while (!end.IsCancellationRequested)
        {
            try
            {
                await _pipe.WaitForConnectionAsync(end);
                using var late = new CancellationTokenSource(_patience);
                try
                {
                    var length = await _pipe.ReadAtLeastAsync(buffer, buffer.Length, throwOnEndOfStream: false, late.Token);
                    if (length <= LongestMessage)
                        receive(Encoding.UTF8.GetString(buffer, 0, length));
                }
                finally
                {
                    _pipe.Disconnect();
                }
            }
            catch (Exception error) when (end.IsCancellationRequested || error is OperationCanceledException || IsRefusal(error))
            {
                // A sender that broke off or was rejected mustn't keep out the next.
            }
        }
    }
}
