/*
 * Remembers recent chat stamps in two independent lists, one for messages and one for seals, which
 * share the AddStamp rule and its limit.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The stamps last used in the chat, most recent first.</summary>
public sealed class ChatStampUsageModel : SavableModel<ChatStampUsageModel.Document>
{
    const int Most = 5;

    public sealed class Document : Record
    {
        [JsonPropertyName("_recentUsedForMessage")]
        public List<string> RecentUsedForMessage { get; set; } = [];

        [JsonPropertyName("_recentUsedForSeal")]
        public List<string> RecentUsedForSeal { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public IReadOnlyList<string> RecentUsedForMessage => Stored.RecentUsedForMessage;
    public IReadOnlyList<string> RecentUsedForSeal => Stored.RecentUsedForSeal;

    public void AddStampForMessage(string stampCode) => Change(stored => AddStamp(stored.RecentUsedForMessage, stampCode));

    public void AddStampForSeal(string stampCode) => Change(stored => AddStamp(stored.RecentUsedForSeal, stampCode));

    static void AddStamp(List<string> recent, string stampCode)
    {
        // Removing the code first moves a repeated stamp to the front instead of listing it twice:
        // adding c to [a, b, c] gives [c, a, b].
        recent.Remove(stampCode);
        recent.Insert(0, stampCode);
        // A call adds at most one entry, so dropping index 5 is enough: f added to [a, b, c, d, e]
        // leaves [f, a, b, c, d].
        if (recent.Count > Most)
            recent.RemoveAt(Most);
    }
}
