/*
 * Reports an error where code in one project folder uses a type whose folder it may not use. Start
 * runs once per compilation, reads the property and the project's directory from the build's
 * global options, and registers Look for simple and generic names. Look compares the folder of the
 * current file with the folders that declare the used type. FolderOf turns a path into a folder
 * and PlaceIn turns a folder into a position. Without the property nothing is registered, so the
 * rule stays silent.
 */
using System.Collections.Concurrent;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Microsoft.CodeAnalysis.Diagnostics;

namespace Tarvo.Analyzers;

/// <summary>
/// Checks that the folders of a project use only those that its FolderOrder allows. Namespaces don't always name the folder, so this looks
/// at the files' paths. Only builds with CI set pass the property to the compiler.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class FolderDirectionAnalyzer : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor _wrongWay = new(
        "TARVO001",
        "A folder uses one that isn't before it in the project's FolderOrder",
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
        if (!options.TryGetValue("build_property.FolderOrder", out var text))
            return;
        if (!options.TryGetValue("build_property.ProjectDir", out var root))
            throw new InvalidOperationException("The build doesn't tell the project's folder.");
        // Bars separate alternative orders and commas the folders within one: "Core,Model|Core,*"
        // gives two lists, and a use passes if either allows it.
        var orders = text.Split('|').Select(static order => order.Split(',').Select(static folder => folder.Trim()).ToList()).ToList();
        // Concurrent execution is on, so calls of Look may overlap while they share this set.
        var reported = new ConcurrentDictionary<string, bool>();
        start.RegisterSyntaxNodeAction(Look, SyntaxKind.IdentifierName, SyntaxKind.GenericName);

        void Look(SyntaxNodeAnalysisContext context)
        {
            var file = PathOf(context.Node.SyntaxTree);
            if (FolderOf(file) is not { } from || context.Node is IdentifierNameSyntax { IsVar: true })
                return;
            var symbol = context.SemanticModel.GetSymbolInfo(context.Node, context.CancellationToken).Symbol;
            var type = symbol as INamedTypeSymbol ?? symbol?.ContainingType;
            // A nested type counts as its outermost type, so the report names that one.
            while (type?.ContainingType is { } outer)
                type = outer;
            // A partial type has a location in each of its files, and one permitted folder is
            // enough. Types from referenced assemblies have no source tree, so they yield no
            // folder and pass.
            var homes = type?.Locations.Select(place => FolderOf(PathOf(place.SourceTree))).OfType<string>().ToList();
            if (homes is not { Count: > 0 } || homes.Exists(home => MayUse(from, home)))
                return;
            // The text is also the key, so a file gets one report per type name, however often it
            // uses it.
            var use = $"{file} -> {type!.Name}";
            if (reported.TryAdd(use, true))
                context.ReportDiagnostic(Diagnostic.Create(_wrongWay, context.Node.GetLocation(), use, from, homes[0]));
        }

        string PathOf(SyntaxTree? tree) =>
            tree?.FilePath.StartsWith(root, StringComparison.Ordinal) == true
                ? tree.FilePath.Substring(root.Length).Replace('\\', '/')
                : "";

        // With "Core,Model,View", Model may use Core (0 < 1) but not View (2 < 1 fails). A folder
        // that an order neither names nor covers by an asterisk is at -1, and that order then
        // allows nothing.
        bool MayUse(string from, string to) =>
            from == to || orders.Exists(order => PlaceIn(order, to) >= 0 && PlaceIn(order, to) < PlaceIn(order, from));
    }

    /// <summary>The file's folder; null for files beside the project file, and for those that it links from elsewhere.</summary>
    static string? FolderOf(string path)
    {
        var steps = path.Split('/');
        // "Features/Shop/A.cs" gives "Features/Shop" and "Core/Sub/A.cs" gives "Core", but
        // "Features/A.cs" has too few steps and gives null.
        var depth = steps[0] == "Features" ? 2 : 1;
        return steps.Length > depth && steps[0] != ".." ? string.Join("/", steps.Take(depth)) : null;
    }

    /// <summary>An asterisk stands for all folders that the order doesn't name.</summary>
    static int PlaceIn(List<string> order, string folder) => order.IndexOf(order.Contains(folder) ? folder : "*");
}
