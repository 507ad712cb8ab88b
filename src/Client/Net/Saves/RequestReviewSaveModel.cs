/*
 * Keeps a flag and a list of quest codes in one stored document; the two End methods edit it
 * through the inherited Change, and Reset hands over to Clear.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Whether, and after which quests, the player was asked to rate the game.</summary>
public sealed class RequestReviewSaveModel : SavableModel<RequestReviewSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("isRequestReview")]
        public bool IsRequestReview { get; set; }

        [JsonPropertyName("requestReviewedQuests")]
        public List<string> RequestReviewedQuests { get; set; } = [];
    }

    public bool IsRequestReview => Stored.IsRequestReview;
    public IReadOnlyList<string> RequestReviewedQuests => Stored.RequestReviewedQuests;

    public void EndRequest() => Change(stored => stored.IsRequestReview = true);

    /// <summary>
    /// Appends without looking for an earlier entry, so two calls with "q1" store "q1" twice.
    /// </summary>
    public void EndQuestRequest(string questCode) => Change(stored => stored.RequestReviewedQuests.Add(questCode));

    public void Reset() => Clear();
}
