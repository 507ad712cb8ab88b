using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tarvo.Analyzers;

/// <summary>
/// Each folder of the client uses only those below it. Namespaces don't show that, so this checks the files' paths. It runs only in builds
/// with CheckFolders, and only in the project that shows this property to the compiler.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderDirectionAnalyzer : DiagnosticAnalyzer
{
    const string Top = "App";

    /// <summary>From the bottom up. All other folders are side by side between these and the top.</summary>
    static readonly string[] _layers = ["Shared", "Net", "Player", "Ui", "Features/Rewards"];

    /// <summary>The maps of events and contests are quest maps, all maps open the dialogs of quests, and events hold contests.</summary>
    static readonly (string From, string To)[] _sideways =
    [
        ("Features/Quests", "Features/QuestDialogs"),
        ("Features/Events", "Features/QuestDialogs"),
        ("Features/Events", "Features/Quests"),
        ("Features/Contests", "Features/QuestDialogs"),
        ("Features/Contests", "Features/Quests"),
        ("Features/Contests", "Features/Events"),
    ];

    static readonly DiagnosticDescriptor _wrongWay = new(
        "TARVO001",
        "A folder uses one that isn't below it",
        "'{0}': {1} may not use {2}",
        "Design",
        DiagnosticSeverity.Error,
        true
    );

    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics { get; } = ImmutableArray.Create(_wrongWay);

    public override void Initialize(AnalysisContext context)
    {
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.EnableConcurrentExecution();
        context.RegisterCompilationStartAction(Start);
    }

    static void Start(CompilationStartAnalysisContext start)
    {
        var options = start.Options.AnalyzerConfigOptionsProvider.GlobalOptions;
        if (!options.TryGetValue("build_property.CheckFolders", out var isWanted) || isWanted != "true")
            return;
        if (!options.TryGetValue("build_property.ProjectDir", out var root))
            throw new InvalidOperationException("The build doesn't tell the project's folder.");
        var reported = new ConcurrentDictionary<string, bool>();
        start.RegisterSyntaxNodeAction(Look, SyntaxKind.IdentifierName, SyntaxKind.GenericName);

        void Look(SyntaxNodeAnalysisContext context)
        {
            var file = PathOf(context.Node.SyntaxTree);
            if (FolderOf(file) is not { } from || context.Node is IdentifierNameSyntax { IsVar: true })
                return;
            var type = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol switch
            {
                INamedTypeSymbol named => named,
                // Code can use these without naming their type.
                { IsStatic: true } member => member.ContainingType,
                IMethodSymbol { IsExtensionMethod: true } extension => extension.ContainingType,
                _ => null,
            };
            while (type?.ContainingType is { } outer)
                type = outer;
            var homes = type?.Locations.Select(place => FolderOf(PathOf(place.SourceTree))).OfType<string>().ToList();
            if (homes is not { Count: > 0 } || homes.Exists(home => MayUse(from, home)))
                return;
            var use = $"{file} -> {type!.Name}";
            if (reported.TryAdd(use, true))
                context.ReportDiagnostic(Diagnostic.Create(_wrongWay, context.Node.GetLocation(), use, from, homes[0]));
        }

        string PathOf(SyntaxTree? tree) =>
            tree?.FilePath.StartsWith(root, StringComparison.Ordinal) == true
                ? tree.FilePath.Substring(root.Length).Replace('\\', '/')
                : "";
    }

    static string? FolderOf(string path)
    {
        var steps = path.Split('/');
        var depth = steps[0] == "Features" ? 2 : 1;
        return steps.Length > depth ? string.Join("/", steps.Take(depth)) : null;
    }

    static bool MayUse(string from, string to) => from == to || HeightOf(to) < HeightOf(from) || _sideways.Contains((from, to));

    static int HeightOf(string folder) =>
        folder == Top ? _layers.Length + 1
        : _layers.Contains(folder) ? Array.IndexOf(_layers, folder)
        : _layers.Length;
}
