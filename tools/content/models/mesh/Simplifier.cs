using System.Numerics;

namespace Game.Content;

/// <summary>Removes the triangles that matter least for the shape (quadric error edge collapse).</summary>
internal static class Simplifier
{
    /// <summary>Until so many triangles are left.</summary>
    public static (List<Vector3> Points, List<(int A, int B, int C)> Faces) Reduce(List<Vector3> points, List<(int A, int B, int C)> faces, int target)
    {
        if (faces.Count <= target)
            return (points, faces);
        // The small share for length keeps flat regions evenly meshed.
        var (kept, left, _) = Reduce(points, faces, target, double.MaxValue, [], (_, _, length, error, _) => error + length * length * length * length * 1e-3);
        return (kept, left);
    }

    /// <summary>What it costs to draw two points together.</summary>
    /// <param name="weight">The weight of the planes from which the error is measured.</param>
    public delegate double Cost(int a, int b, float length, double error, double weight);

    /// <summary>Until few enough triangles are left or the next step would cost too much.</summary>
    /// <param name="lines">Further planes, each for the two ends of an edge that should stay where it is.</param>
    /// <returns>Also which face each of the faces was.</returns>
    public static (List<Vector3> Points, List<(int A, int B, int C)> Faces, List<int> Sources) Reduce(
        List<Vector3> points, List<(int A, int B, int C)> faces, int target, double most, IEnumerable<(int A, int B, Quadric Plane)> lines, Cost cost)
    {
        var reduction = new Reduction(points, faces, lines, most, cost);
        reduction.Run(target);
        return reduction.Result();
    }

    /// <summary>A surface while its edges are drawn together, one after the other.</summary>
    private sealed class Reduction
    {
        private readonly double most;
        private readonly Cost cost;
        private readonly Vector3[] at;
        private readonly Quadric[] quadric;
        private readonly bool[] gone;
        private readonly (int A, int B, int C)[] face;
        private readonly bool[] alive;
        private readonly List<int>[] facesOf;
        private int left;

        // Versions of points only grow, so an edge that was offered before one of its ends changed never matches again.
        private readonly int[] version;
        private readonly PriorityQueue<(int A, int B, int Version, Vector3 To), double> queue;

        private readonly int[] mark;
        private int marks;
        private readonly List<int> around = new(16), others = new(16);

        public Reduction(List<Vector3> points, List<(int A, int B, int C)> faces, IEnumerable<(int A, int B, Quadric Plane)> lines, double most, Cost cost)
        {
            (this.most, this.cost) = (most, cost);
            at = [.. points];
            face = [.. faces];
            left = face.Length;
            alive = new bool[face.Length];
            Array.Fill(alive, true);
            (gone, quadric, version, mark) = (new bool[at.Length], new Quadric[at.Length], new int[at.Length], new int[at.Length]);
            facesOf = new List<int>[at.Length];
            for (var i = 0; i < at.Length; i++)
                facesOf[i] = new(8);
            queue = new(face.Length * 2);
            Measure(lines);
            OfferAll();
        }

        public void Run(int target)
        {
            while (left > target && queue.TryDequeue(out var edge, out _))
            {
                var (a, b, seen, to) = edge;
                if (!gone[a] && !gone[b] && seen == version[a] + version[b] && !Folds(a, b, to) && !Folds(b, a, to) && IsSound(a, b))
                    Join(a, b, to);
            }
        }

        public (List<Vector3> Points, List<(int A, int B, int C)> Faces, List<int> Sources) Result()
        {
            var kept = new List<Vector3>();
            var index = new Dictionary<int, int>();
            var result = new List<(int, int, int)>(left);
            var sources = new List<int>(left);
            for (var f = 0; f < face.Length; f++)
                if (alive[f])
                {
                    result.Add((Keep(face[f].A), Keep(face[f].B), Keep(face[f].C)));
                    sources.Add(f);
                }
            return (kept, result, sources);

            int Keep(int p)
            {
                if (!index.TryGetValue(p, out var i))
                {
                    index[p] = i = kept.Count;
                    kept.Add(at[p]);
                }
                return i;
            }
        }

        private void Measure(IEnumerable<(int A, int B, Quadric Plane)> lines)
        {
            for (var f = 0; f < face.Length; f++)
            {
                var (a, b, c) = face[f];
                var normal = Vector3.Cross(at[b] - at[a], at[c] - at[a]);
                var area = normal.Length();
                var q = area > 1e-12f ? Quadric.Plane(normal / area, at[a], area) : default;
                foreach (var p in (ReadOnlySpan<int>)[a, b, c])
                {
                    facesOf[p].Add(f);
                    quadric[p] += q;
                }
            }
            foreach (var (a, b, plane) in lines)
            {
                quadric[a] += plane;
                quadric[b] += plane;
            }
        }

        private void OfferAll()
        {
            var edges = new HashSet<(int, int)>(face.Length * 2);
            foreach (var (a, b, c) in face)
                foreach (var (p, q) in (ReadOnlySpan<(int, int)>)[(a, b), (b, c), (c, a)])
                    if (edges.Add((Math.Min(p, q), Math.Max(p, q))))
                        Offer(Math.Min(p, q), Math.Max(p, q));
        }

        private void Offer(int a, int b)
        {
            var q = quadric[a] + quadric[b];
            var middle = (at[a] + at[b]) / 2;
            var length = Vector3.Distance(at[a], at[b]);
            if (!q.Best(out var to) || Vector3.Distance(to, middle) > length)
                to = middle;
            var price = cost(a, b, length, q.Error(to), q.Weight);
            if (price <= most)
                queue.Enqueue((a, b, version[a] + version[b], to), price);
        }

        /// <summary>The first point takes over the faces of the second; those between them vanish.</summary>
        private void Join(int a, int b, Vector3 to)
        {
            at[a] = to;
            quadric[a] += quadric[b];
            gone[b] = true;
            foreach (var f in facesOf[b])
            {
                if (!alive[f])
                    continue;
                var (x, y, z) = face[f];
                if (x == a || y == a || z == a)
                {
                    alive[f] = false;
                    left--;
                    continue;
                }
                face[f] = (x == b ? a : x, y == b ? a : y, z == b ? a : z);
                facesOf[a].Add(f);
            }
            facesOf[a].RemoveAll(f => !alive[f]);
            version[a] += version[b] + 1;
            Neighbours(a, around);
            foreach (var n in around)
                Offer(a, n);
        }

        // Would a face around one end turn over when that end moves?
        private bool Folds(int p, int other, Vector3 to)
        {
            foreach (var f in facesOf[p])
            {
                var (x, y, z) = face[f];
                if (!alive[f] || x == other || y == other || z == other)
                    continue;
                var before = Vector3.Cross(at[y] - at[x], at[z] - at[x]);
                Vector3 nx = x == p ? to : at[x], ny = y == p ? to : at[y], nz = z == p ? to : at[z];
                var after = Vector3.Cross(ny - nx, nz - nx);
                if (Vector3.Dot(before, after) <= 0.2f * before.Length() * after.Length())
                    return true;
            }
            return false;
        }

        // The surface stays whole only if the two ends share no neighbours but the tips of the faces between them.
        private bool IsSound(int a, int b)
        {
            var tips = 0;
            foreach (var f in facesOf[a])
                if (alive[f] && (face[f].A == b || face[f].B == b || face[f].C == b))
                    tips++;
            var shared = 0;
            Neighbours(b, around);
            Neighbours(a, others);
            foreach (var n in around)
                if (n != a && mark[n] == marks)
                    shared++;
            return shared == tips && (around.Count > 3 || others.Count > 3);
        }

        // Lists each neighbour once; afterwards all of them carry the newest mark.
        private void Neighbours(int p, List<int> into)
        {
            into.Clear();
            mark[p] = ++marks;
            foreach (var f in facesOf[p])
                if (alive[f])
                {
                    Add(face[f].A);
                    Add(face[f].B);
                    Add(face[f].C);
                }

            void Add(int n)
            {
                if (mark[n] == marks)
                    return;
                mark[n] = marks;
                into.Add(n);
            }
        }
    }
}
