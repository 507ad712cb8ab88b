using System.Text;
using Tarvo.Server.Calls;

namespace Tarvo.Server.Pages;

/// <summary>The values of a page's form. One that is missing, too long, malformed or from another site's page is empty.</summary>
sealed class PageForm
{
    const int Limit = 16_384;

    readonly Dictionary<string, string> _values = [];

    public string this[string name] => _values.GetValueOrDefault(name, "");

    public static async Task<PageForm> Read(HttpRequest request)
    {
        var form = new PageForm();
        var body = new byte[Limit];
        var length = request.IsFromOtherSite() ? 0 : await Fill(body, request);
        if (length < Limit)
            foreach (var pair in Encoding.UTF8.GetString(body, 0, length).Split('&'))
                if (pair.Split('=') is [var name, var value])
                    // Browsers send two characters for a line break, but count it as one.
                    form._values[name] = Uri.UnescapeDataString(value.Replace('+', ' ')).Replace("\r\n", "\n").Trim();
        return form;
    }

    static async Task<int> Fill(byte[] body, HttpRequest request)
    {
        try
        {
            return await request.Body.ReadAtLeastAsync(body, body.Length, throwOnEndOfStream: false, request.HttpContext.RequestAborted);
        }
        catch (IOException)
        {
            // The browser has disconnected halfway.
            request.HttpContext.Abort();
            return 0;
        }
    }
}
