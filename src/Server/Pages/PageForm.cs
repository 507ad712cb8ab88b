using System.Text;

namespace Tarvo.Server.Pages;

/// <summary>What was typed into a page. Whatever is missing, too long or no form at all reads as empty.</summary>
sealed class PageForm
{
    const int Limit = 16_384;

    readonly Dictionary<string, string> _values = [];

    public string this[string name] => _values.GetValueOrDefault(name, "");

    public static async Task<PageForm> Read(HttpRequest request)
    {
        var form = new PageForm();
        var body = new byte[Limit];
        var length = await request.Body.ReadAtLeastAsync(body, Limit, throwOnEndOfStream: false, request.HttpContext.RequestAborted);
        if (length < Limit)
            foreach (var pair in Encoding.UTF8.GetString(body, 0, length).Split('&'))
                if (pair.Split('=') is [var name, var value])
                    form._values[name] = Uri.UnescapeDataString(value.Replace('+', ' ')).Trim();
        return form;
    }
}
