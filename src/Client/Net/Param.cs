using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The parameters of a call, in the order in which they were added.</summary>
public sealed class Param : OrderedDictionary<string, object?>
{
    static readonly JsonSerializerOptions _json = new(RecordJson.Options) { Encoder = JavaScriptEncoder.Default };

    /// <summary>Returns the query string of a GET with its "?", or an empty text. Sends enums by name, and omits empty values.</summary>
    public string ToQuery()
    {
        var query = new StringBuilder();
        foreach (var (key, value) in this)
        {
            if (value is IEnumerable list and not string)
                foreach (var element in list)
                    Add(key + "[]", element);
            else
                Add(key, value);
        }
        return query.ToString();

        void Add(string name, object? value)
        {
            var text = Convert.ToString(value, CultureInfo.InvariantCulture);
            if (!string.IsNullOrEmpty(text))
                query.Append(query.Length == 0 ? '?' : '&').Append(name).Append('=').Append(Escape(text));
        }
    }

    /// <summary>Returns the JSON body of a POST. Enums are sent by number.</summary>
    public byte[] ToBody() => JsonSerializer.SerializeToUtf8Bytes(this, _json);

    /// <summary>Escapes a value so that it can neither end its parameter nor add another.</summary>
    static string Escape(string text) => Uri.EscapeDataString(text).Replace("%2C", ",").Replace("%2F", "/").Replace("%3A", ":");
}
