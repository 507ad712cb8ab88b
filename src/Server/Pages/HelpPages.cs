/*
 * Shows the help topics at one address, where the query chooses how much. Find picks a chapter, a
 * single topic or the table of contents, and Show lays out the first two.
 */
using Tarvo.Server.Calls;

namespace Tarvo.Server.Pages;

/// <summary>The help: all of it, one chapter, or only the topic of a screen.</summary>
sealed class HelpPages : IEndpoints
{
    const string Path = "/help/help-top.html";

    public void Map(IEndpointRouteBuilder endpoints) => endpoints.MapGet(Path, (string? category, string? help) => Find(category, help));

    static Page Find(string? category, string? help)
    {
        // Chapters are tried in order, and each is compared with the category before its topics
        // are searched. If both values are given, the first chapter that fits either one wins.
        foreach (var chapter in HelpTopics.All)
            if (chapter.Code == category)
                return Show(chapter, chapter.Topics, $"");
            else if (chapter.Topics.FirstOrDefault(topic => topic.Code == help) is { } topic)
                return Show(chapter, [topic], $"""<a href="{Path}?category={chapter.Code}">「{chapter.Name}」をすべて見る</a>　""");
        // Unknown or missing codes end here, at the contents, rather than at an error.
        return new Page("ヘルプ", 33, "さがしているのは、どの栞？", $"""<ul class="cards">{HelpTopics.All.Select(Card)}</ul>""");
    }

    static Page Show(HelpTopics.Chapter chapter, IEnumerable<HelpTopics.Topic> topics, Html more) =>
        new(chapter.Name, 33, chapter.About, $"""{topics.Select(Section)}<p class="act">{more}<a href="{Path}">ヘルプの目次</a></p>""");

    /// <summary>
    /// Each line becomes a paragraph, so line breaks around the text would leave empty ones without
    /// the trim.
    /// </summary>
    static Html Section(HelpTopics.Topic topic) => $"<h2>{topic.Title}</h2>{Html.Paragraphs(topic.Text.Trim())}";

    static Html Card(HelpTopics.Chapter chapter) =>
        $"""<li><a href="{Path}?category={chapter.Code}">{chapter.Name}<small>{chapter.About}</small></a></li>""";
}
